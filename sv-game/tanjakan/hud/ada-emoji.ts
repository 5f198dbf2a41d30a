let ada: boolean | undefined;

/** Whether this machine draws emoji. Broadcasting hosts without a font for them would show empty boxes. */
export function adaEmoji(): boolean {
  if (ada !== undefined) return ada;
  const g = Object.assign(document.createElement('canvas'), { width: 24, height: 24 }).getContext('2d');
  if (!g) return true;
  g.font = '20px sans-serif';
  g.fillText('🧱', 0, 20);
  // Text is drawn in black: only an emoji brings colours of its own.
  const { data } = g.getImageData(0, 0, 24, 24);
  ada = data.some((kanal, i) => i % 4 === 0 && Math.abs(kanal - data[i + 2]) > 40);
  return ada;
}
