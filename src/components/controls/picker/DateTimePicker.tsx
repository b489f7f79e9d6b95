import dayjs from 'dayjs';
import { type Ref, useState } from 'react';
import { View } from 'react-native';
import { DateWheel, Sheet, type SheetHandle, SheetHeader, useSheet } from '#/kit';
import { useOpeningTime } from '#/services/useToday';
import { unitWidth } from '#/theme';

type PickedDate = { date: Date; dateStr: string };

type Props = {
  ref?: Ref<SheetHandle>;
  mode?: keyof typeof formats;
  title?: string;
  /** The initial value; later changes have no effect. */
  date?: Date;
  minimumDate?: Date;
  maximumDate?: Date;
  elementId?: string;
  /** Shows only the wheels for year and month. */
  streamline?: boolean;
  backdropColor?: string;
  getDateCallBack?: (picked: PickedDate) => void;
};

const formats = { date: 'YYYY-MM-DD', datetime: 'YYYY-MM-DD HH:mm', time: 'HH:mm' };

/** A sheet with wheels for a date or a time. It reopens with the wheels as the user left them, even after "取消". */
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
  const [selected, setSelected] = useState(date);
  const value = selected ?? new Date(now);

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
          onChange={setSelected}
          minimum={minimumDate}
          maximum={maximumDate}
        />
      </View>
    </Sheet>
  );
}
