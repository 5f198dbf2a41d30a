// Ornament: batik patterns, carved scrolls, gems and parasols.
import { b, type Letak, taruh } from '../../../lapis';
import { BAHAN, type Bahan, batang, bidang, bulat, gores, pulas, ulang } from '../gaya';

/** The four-petalled kawung pattern over a box. */
export function kawung(x: number, y: number, w: number, h: number, sel: number, warna: string): string {
  const kelopak = pulas(bulat(sel * 0.33, 0, sel * 0.26, sel * 0.16), warna);
  const kembang = ulang(4, (i) => taruh(kelopak, { putar: 45 + 90 * i }));
  const baris = (j: number) =>
    ulang(Math.ceil(w / sel), (i) => taruh(kembang, { x: x + (i + 0.5) * sel, y: y + (j + 0.5) * sel }));
  return ulang(Math.ceil(h / sel), baris);
}

/** One megamendung cloud, 24 wide, in bands from pale to deep. */
export function megamendung(letak: Letak, [terang, dasar, gelap]: Bahan): string {
  const d = 'M-12 1Q-8 0 -7 -2Q-5 -5 -2 -3Q1 -7 4 -3Q8 -4 8 -1Q10 1 12 0Q9 4 5 3Q2 6 -1 3Q-5 5 -7 2Z';
  return taruh(
    gores(d, '#FFF6EA', 2.4) + gores(d, terang, 1) + pulas(d, dasar) + taruh(pulas(d, gelap), { skala: 0.5 }),
    letak,
  );
}

/** A row of tumpal triangles that hang from a line; a negative height makes them stand on it. */
export function tumpal(x: number, y: number, w: number, jumlah: number, tinggi: number, warna: string): string {
  const setengah = b(w / jumlah / 2);
  return pulas(`M${b(x)} ${b(y)}${ulang(jumlah, () => `l${setengah} ${tinggi}l${setengah} ${-tinggi}`)}Z`, warna);
}

/** The line of a scroll that winds in to a point. */
export function pilin(x: number, y: number, r: number, arah = 1): string {
  const titik = Array.from({ length: 25 }, (_, i) => {
    const [sudut, jauh] = [Math.PI / 2 + i * 0.36, r * (1 - i / 29)];
    return `${b(x + arah * Math.cos(sudut) * jauh)} ${b(y + Math.sin(sudut) * jauh)}`;
  });
  return `M${titik.join('L')}`;
}

/** A carved flame-leaf with a scroll at its heart, 20 high, that stands on the origin and licks to the right. */
export function ukel(letak: Letak, bahan: Bahan = BAHAN.emas, garis = 1.5): string {
  const d = 'M-7 0Q-10 -9 -3 -13Q3 -15 5 -21Q9 -16 7 -11Q10 -12 11 -14Q13 -3 5 0Z';
  return taruh(bidang(d, bahan, { garis, bayang: 1.4, corak: gores(pilin(0, -6, 4.6), bahan[2], 1.2) }), letak);
}

/** A drawing and its mirror image about x = 0. */
export const setangkup = (isi: string) => taruh(isi, { cermin: true }) + isi;

/** A round stone in a gold setting. */
export function permata(x: number, y: number, r: number, bahan: Bahan, garis = r * 0.2): string {
  return (
    bidang(bulat(x, y, r * 1.3), BAHAN.emas, { garis, bayang: r * 0.16 }) +
    bidang(bulat(x, y, r * 0.92), bahan, { garis: garis * 0.5, bayang: r * 0.28 }) +
    pulas(bulat(x - r * 0.32, y - r * 0.36, r * 0.26, r * 0.2), '#FFFFFF', 0.9)
  );
}

/** A tassel that hangs from the origin. */
export function rumbai(letak: Letak, bahan: Bahan = BAHAN.turun, garis = 1.1): string {
  const corak = gores('M-1.2 5l-.6 5M1.2 5l.6 5', bahan[2], 0.6);
  const benang = bidang('M-1.5 3H1.5L3.4 10Q0 12 -3.4 10Z', bahan, { garis, bayang: 0.8, corak });
  return taruh(benang + bidang(bulat(0, 2, 2), BAHAN.emas, { garis, bayang: 0.7 }), letak);
}

/** A fringed temple parasol that stands on the origin. */
export function tedung(tinggi: number, letak: Letak, bahan: Bahan): string {
  const rusuk = gores('M0 -14Q-10 -9 -13 0M0 -14V0M0 -14Q10 -9 13 0', bahan[2], 1, 0.7);
  const jumbai = ulang(9, (i) => gores(`M${i * 5.5 - 22} 2v8`, BAHAN.emas[2], 1));
  const tudung =
    bidang('M-24 0H24V9Q0 13 -24 9Z', BAHAN.emas, { garis: 1.6, bayang: 1.5, corak: jumbai }) +
    bidang('M-25 1Q-18 -11 0 -15Q18 -11 25 1Q0 5 -25 1Z', bahan, { garis: 1.6, corak: rusuk }) +
    bidang('M-3 -15Q-4 -19 0 -25Q4 -19 3 -15Z', BAHAN.emas, { garis: 1.4, bayang: 1 });
  return taruh(batang(`M0 0V${-tinggi}`, BAHAN.kayu, 3, 1.5) + taruh(tudung, { y: -tinggi }), letak);
}

/** A bamboo pole that stands on the origin, with its joints. */
export function bambu(tinggi: number, tebal: number, letak: Letak = {}, garis = 1.6): string {
  const jarak = Math.max(11, tebal * 3);
  const ruas = ulang(Math.floor((tinggi - 4) / jarak), (i) => {
    const d = `M${-tebal / 2} ${b(-(i + 0.8) * jarak)}q${tebal / 2} 1.4 ${tebal} 0`;
    return gores(d, '#6E5420', 1.3) + taruh(gores(d, BAHAN.bambu[0], 0.8), { y: -1.3 });
  });
  return taruh(batang(`M0 ${-tebal / 2}V${-tinggi}`, BAHAN.bambu, tebal, garis) + ruas, letak);
}
