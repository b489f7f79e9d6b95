import dayjs from 'dayjs';
import { type Ref, useState } from 'react';
import { View } from 'react-native';
import { DateWheel, Sheet, type SheetHandle, SheetHeader, useSheet } from '#/kit';
import { useOpeningTime } from '#/services/useToday';
import { unitWidth } from '#/theme';

export type PickedDate = { date: Date; dateStr: string };

type Props = {
  ref?: Ref<SheetHandle>;
  mode?: keyof typeof formats;
  title?: string;
  /** Where the wheel stands at first; later changes don't move it. */
  date?: Date;
  minimumDate?: Date;
  maximumDate?: Date;
  elementId?: string;
  /** Leaves the wheels for year and month only. */
  streamline?: boolean;
  backdropColor?: string;
  getDateCallBack?: (picked: PickedDate) => void;
};

const formats = { date: 'YYYY-MM-DD', datetime: 'YYYY-MM-DD HH:mm', time: 'HH:mm' };

/** A sheet with the wheels of a day or a time. It opens where it was left, also after "取消". */
export function DateTimePicker({
  ref,
  mode = 'date',
  title,
  date,
  minimumDate,
  maximumDate,
  elementId = 'datePicker',
  streamline = false,
  backdropColor,
  getDateCallBack,
}: Props) {
  const sheet = useSheet(ref);
  const now = useOpeningTime();
  const [turned, setTurned] = useState(date);
  const value = turned ?? new Date(now);

  const confirm = () => {
    getDateCallBack?.({ date: value, dateStr: dayjs(value).format(formats[mode]) });
    sheet.current?.close();
  };

  return (
    <Sheet ref={sheet} id={elementId} backdropColor={backdropColor}>
      <SheetHeader title={title} onCancel={() => sheet.current?.close()} onConfirm={confirm} />
      <View style={streamline && { width: 380 * unitWidth, alignSelf: 'center' }}>
        <DateWheel
          mode={streamline && mode === 'date' ? 'month' : mode}
          value={value}
          onChange={setTurned}
          minimum={minimumDate}
          maximum={maximumDate}
        />
      </View>
    </Sheet>
  );
}
