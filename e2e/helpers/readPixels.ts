import sharp from 'sharp';

export async function readPixels(png: Buffer) {
  const { data, info } = await sharp(png).removeAlpha().raw().toBuffer({ resolveWithObject: true });
  const { width, height } = info;

  /** The color as '#rrggbb'. */
  const colorAt = (x: number, y: number) => {
    const start = (Math.round(y) * width + Math.round(x)) * 3;
    return `#${data.subarray(start, start + 3).toString('hex')}`;
  };

  const countColors = () => {
    const colors = new Set<number>();
    for (let at = 0; at < data.length; at += 3) colors.add(data.readUIntBE(at, 3));
    return colors.size;
  };

  return { width, height, colorAt, countColors };
}
