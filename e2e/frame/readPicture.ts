import sharp from 'sharp';

/** A picture's pixels, for tests of what is really drawn. */
export async function readPicture(png: Buffer) {
  const { data, info } = await sharp(png).removeAlpha().raw().toBuffer({ resolveWithObject: true });
  const { width, height } = info;

  /** As '#rrggbb'. */
  const colourAt = (x: number, y: number) => {
    const start = (Math.round(y) * width + Math.round(x)) * 3;
    return `#${data.subarray(start, start + 3).toString('hex')}`;
  };

  /** How many different colours there are: 1 is an empty screen, text alone some dozens, pictures hundreds. */
  const countColours = () => {
    const colours = new Set<number>();
    for (let at = 0; at < data.length; at += 3) colours.add(data.readUIntBE(at, 3));
    return colours.size;
  };

  return { width, height, colourAt, countColours };
}
