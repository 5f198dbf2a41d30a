// Plaited bamboo: the fan and the winnowing tray.
import { type Bahan, bulat, diDalam, gores, persegi, pulas, ulang } from '../../kuas';
import { taruh } from '../../lapis';
import { BAHAN, type Kuas, kutub, sapuan } from './gaya';

/** Strips over and under each other, on the diagonal round the origin. `bahan` is asked for each ring of cells. */
function anyaman(cincin: number, sel: number, bahan: (cincin: number) => Bahan): string {
  const sisi = 2 * cincin + 1;
  const petak = ulang(sisi * sisi, (n) => {
    const [i, j] = [(n % sisi) - cincin, Math.floor(n / sisi) - cincin];
    const [terang, dasar, gelap] = bahan(Math.max(Math.abs(i), Math.abs(j)));
    const bilah =
      pulas(persegi(-sel / 2, -sel / 2, sel, sel), gelap) +
      pulas(persegi(-sel / 2, -sel * 0.42, sel, sel * 0.8, sel * 0.14), dasar) +
      gores(`M${-sel * 0.3} ${-sel * 0.2}h${sel * 0.55}`, terang, sel * 0.16);
    return taruh(bilah, { x: i * sel, y: j * sel, putar: (i + j) % 2 ? 90 : 0 });
  });
  return taruh(petak, { putar: 45 });
}

/** A satay seller's fan, 260 wide and 290 high, standing on the end of its handle. Its pattern has the two colours. */
export function kipas({ padat, batang, bambu }: Kuas, utama: Bahan, kedua: Bahan): string {
  const daun = 'M0 -84C-56 -96 -122 -132 -124 -196C-122 -256 -62 -284 -2 -284S120 -256 120 -196C118 -132 56 -96 0 -84Z';
  const pola = [kedua, utama, BAHAN.bambu, BAHAN.bambu, utama, BAHAN.bambu, kedua];
  const corak = taruh(
    anyaman(8, 17, (cincin) => pola[cincin] ?? BAHAN.bambu),
    { x: -2, y: -192 },
  );
  const lilitan = `<g stroke-dasharray="1 15">${gores(daun, BAHAN.tali[0], 5)}</g>`;
  return (
    padat(daun, BAHAN.bambu, { bulat: 16, corak }) +
    batang(daun, utama, 11, 0.6) +
    lilitan +
    bambu([0, -138], [0, -12], 19, 44) +
    ulang(3, (i) => batang(`M-10 ${-92 + i * 9}l20 -4`, utama, 6, 0.4))
  );
}

/** A winnowing tray round the middle of its rim, `jari` to each side; `tinggi` is half its height as it is seen. */
export function tampah({ padat, batang }: Kuas, jari: number, tinggi: number, hiasan: Bahan): string {
  const bibir = bulat(0, 0, jari, tinggi);
  const dasar = `M${-jari} 0C${-jari} ${tinggi * 1.5} ${-jari * 0.4} ${tinggi + 21} 0 ${tinggi + 21}S${jari} ${tinggi * 1.5} ${jari} 0Z`;
  const rusuk = ulang(21, (i) =>
    gores(`M${((i - 10) * jari) / 9.5} 0l${(10 - i) * 3} ${tinggi + 24}`, '#6E3418', 2.5, 0.6),
  );
  const tikar = anyaman(9, jari / 8.5, (cincin) => (cincin === 1 || cincin === 4 ? hiasan : BAHAN.bambu));
  const lantai =
    `<g transform="translate(0 6) scale(1 ${tinggi / jari})">${tikar}</g>` +
    gores(bulat(0, 5, jari + 4, tinggi + 2), '#6E3418', 20, 0.3);
  const ikatan = ulang(18, (i) => {
    const [x, y] = kutub(i * 20 + 10, 1);
    return gores(`M${x * jari - 2} ${y * tinggi - 4}l4 8`, BAHAN.tali[0], 4);
  });
  return (
    padat(dasar, BAHAN.kayuMuda, { corak: rusuk }) +
    diDalam(bibir, lantai) +
    batang(bibir, BAHAN.rotan, 11, 0.8) +
    ikatan +
    sapuan([-jari * 0.8, tinggi * 0.56], [-jari * 0.55, tinggi * 0.8], [-jari * 0.25, tinggi * 0.94], 3, '#fff', 0.5)
  );
}
