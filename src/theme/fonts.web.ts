/** A browser that lacks a font would take one with serifs: "System" names those of the device. */
export const fonts = { text: 'PingFang SC, System', digits: 'Roboto, System' };
