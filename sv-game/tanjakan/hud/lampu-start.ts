/** The designs in whose style the big start countdown is one seven-segment digit. */
export const DESAIN_D7_TENGAH: readonly string[] = ['hitam', 'merah', 'led'];

/** The start lights for the whole seconds left: one red lamp at 3, two at 2, three at 1, all green at 0. */
export function lampuStart(n: number): string {
  const nyala = n === 0 ? 3 : 4 - n;
  const lampu = [1, 2, 3].map((i) => `<i${i <= nyala ? ' class="on"' : ''}></i>`).join('');
  return `<div class="h-lampu${n === 0 ? ' hijau' : ''}">${lampu}</div>`;
}
