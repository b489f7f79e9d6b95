/** Darkens a colour until text in it can be read on white: as dark as the teachers' blue. Takes and returns "#RRGGBB". */
export function readableColor(color: string) {
  const channels = [1, 3, 5].map((start) => Number.parseInt(color.slice(start, start + 2), 16));
  let shade = 1;
  while (brightness(channels.map((channel) => channel * shade)) > 0.23) shade -= 0.02;
  return `#${channels.map((channel) => hex(Math.floor(channel * shade))).join('')}`;
}

const hex = (channel: number) => channel.toString(16).padStart(2, '0').toUpperCase();

/** The perceived brightness, from 0 to 1. */
function brightness(channels: readonly number[]) {
  const [red = 0, green = 0, blue = 0] = channels.map((channel) => (channel / 255) ** 2.2);
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}
