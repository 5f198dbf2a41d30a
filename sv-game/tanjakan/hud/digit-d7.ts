/** One seven-segment digit. Its data attribute `n` holds the character; the style sheet lights the segments. */
export const digitD7 = (kelas = '', isi = '_') =>
  `<span class="d7${kelas && ` ${kelas}`}" data-n="${isi}"><i class="sa"></i><i class="sb"></i><i class="sc"></i><i class="sd"></i><i class="se"></i><i class="sf"></i><i class="sg"></i></span>`;

/** A row of digits of the given size in em. */
export const grupD7 = (lebar: number, tinggi: number, banyak = 3) =>
  `<span class="g-d7" style="--dw:${lebar}em;--dh:${tinggi}em">${digitD7().repeat(banyak)}</span>`;

/** Writes a value right-aligned; only the digits whose character changes are touched. */
export function tulisD7(digit: ArrayLike<HTMLElement>, nilai: unknown) {
  const teks = String(nilai).replaceAll(' ', '_').padStart(digit.length, '_').slice(-digit.length);
  for (let i = 0; i < digit.length; i++) {
    if (digit[i].dataset.n !== teks[i]) digit[i].dataset.n = teks[i];
  }
}
