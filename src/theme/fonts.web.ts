/** A browser that lacks a font would use one with serifs; "System" stands for the device's own fonts. */
export const fonts = { text: 'PingFang SC, System', digits: 'Roboto, System' };
