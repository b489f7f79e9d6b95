import type { PhoneContact } from '../../src/device/contactTypes.ts';
import type { Modules } from './calls.ts';

/** The phone's address book, with numbers written the way people write them. */
const contacts: PhoneContact[] = Object.entries({
  李爷爷: ['138-0013-8001', '021-6543-2100'],
  赵外婆: ['\u202d139\u00a00013\u00a09002\u202c'],
  安叔叔: ['+86 137 0013 7003'],
  陈姑妈: ['13600136004'],
  陈老师: ['13500135005'],
  'Anna Wang': ['158-0015-8006'],
  '110报警': ['110'],
  快递小哥: ['13300133007'],
  孙阿姨: [],
  周舅舅: ['189-0018-9008'],
}).map(([name, numbers]) => ({ name, phone: numbers.map((number) => ({ number })) }));

export const simulatedContacts: Modules[string] = {
  async readContacts() {
    return contacts;
  },
  async contactsRight() {
    return 'granted';
  },
  async requestContactsRight() {
    return 'granted';
  },
};
