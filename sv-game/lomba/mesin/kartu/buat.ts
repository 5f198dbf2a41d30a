import { cincinLomba, guncangKameraLomba, kilatLayarLomba, momenKameraLomba } from '../efek';
import { levelPenonton } from '../hud/avatar';
import { sedangLomba } from '../inti/keadaan';
import {
  bunyiLomba,
  jadwalVisualLomba,
  type KartuGiftLomba,
  type KartuMiniLomba,
  type PentasLomba,
  type PermintaanKartuLomba,
} from '../pentas';
import {
  COMBO_EMAS_LOMBA,
  GETAR_SPLASH_LOMBA,
  JEDA_COMBO_LOMBA,
  TINGGI_PANGGUNG_LOMBA,
  WAKTU_TIER_LOMBA,
} from '../tetapan';
import { kartuTergusur, lamaMasuk, MASUK_MINI, posisiSplashBesarLomba, tertutup, tierBesar } from './gerak';

// How a request becomes a card, or becomes part of one.

/** Seconds that a card lives beyond its tier's splash time, and that gold adds. */
const TAMBAHAN = { mini: 0.5, samping: 0.3, besar: 0.4, emas: 0.3 };
const JEDA_BUNYI_MINI = 0.05;
const WARNA_KILAT = { maju: '#FFF2C0', mundur: '#D8ECFF' };

/** From 1 to 3, by the streams that run. */
export const bebanKartu = ({ keadaan: { arus } }: PentasLomba): number =>
  1 + Number(arus.length >= 100) + Number(arus.length >= 300);

const kunciCombo = ({ nama, akey }: PermintaanKartuLomba) => `${nama}|${akey}`;
export const jenisKartu = ({ tier }: PermintaanKartuLomba) => (tier >= 4 ? 'besar' : 'samping');

/** The giver's entry for this kind, while its card still takes further gifts. */
export function comboBerjalan({ keadaan }: PentasLomba, minta: PermintaanKartuLomba) {
  const combo = keadaan.combo[kunciCombo(minta)];
  return combo?.s.hidup && keadaan.now - combo.akhir <= JEDA_COMBO_LOMBA ? combo : null;
}

/** Gifts of one tier differ in price, so `meter` becomes their mean: the card shows it times the count. */
export function tambahGift(kartu: Pick<KartuGiftLomba, 'n' | 'meter'>, { n, meter }: PermintaanKartuLomba) {
  kartu.n += n;
  kartu.meter += ((meter - kartu.meter) * n) / kartu.n;
}

/** Adds the request to the giver's running combo, and gives that card. */
function sambungCombo(pentas: PentasLomba, minta: PermintaanKartuLomba) {
  const combo = comboBerjalan(pentas, minta);
  if (!combo) return null;
  combo.akhir = pentas.keadaan.now;
  tambahGift(combo.s, minta);
  combo.s.pop = 1;
  return combo.s;
}

const kartuAwal = ({ akey, sisi, nama, n, meter, tunda }: PermintaanKartuLomba) => ({
  akey,
  sisi,
  nama,
  n,
  meter,
  tunda,
  t: 0,
  hidup: true,
});

export function buatKartuMiniLomba(pentas: PentasLomba, minta: PermintaanKartuLomba) {
  const { keadaan, rupa } = pentas;
  const lama = sambungCombo(pentas, minta);
  if (lama) {
    lama.t = Math.min(lama.t, MASUK_MINI);
    return;
  }
  const dur = WAKTU_TIER_LOMBA[1].durSplash + TAMBAHAN.mini;
  const kartu: KartuMiniLomba = { ...kartuAwal(minta), dur, pop: 1, warnaLv: levelPenonton(pentas, minta.nama).warna };
  const kolom = keadaan.mini[minta.sisi];
  kolom.push(kartu);
  for (const tua of kolom.splice(0, kolom.length - rupa.tata.maksKartuMini)) tua.hidup = false;
  keadaan.combo[kunciCombo(minta)] = { s: kartu, akhir: keadaan.now };
  const berbunyi = keadaan.now - keadaan.vis.popT >= JEDA_BUNYI_MINI;
  if (berbunyi || rupa.hud.bunyiMini === 'pertama') keadaan.vis.popT = keadaan.now;
  if (berbunyi) bunyiLomba(pentas, rupa.hud.bunyi.kartu[1]);
}

function jadikanEmas(kartu: KartuGiftLomba) {
  kartu.emas = true;
  kartu.dur += TAMBAHAN.emas;
}

/** Finds a new card its place among those that stand. */
function tempatkan(kartu: KartuGiftLomba, berdiri: readonly KartuGiftLomba[]) {
  const sejenis = berdiri.filter(({ jenis }) => jenis === kartu.jenis);
  const lawan = sejenis.filter(({ sisi }) => sisi !== kartu.sisi);
  if (kartu.jenis === 'samping') {
    kartu.slot = Number(sejenis.findLast(({ sisi }) => sisi === kartu.sisi)?.slot === 0);
    return;
  }
  kartu.tumpuk = Math.min(2, sejenis.length - lawan.length);
  if (lawan.length > 0) for (const peserta of [kartu, ...lawan]) peserta.duel = 1;
}

/** A combo's card starts its time again. One that was covered comes back, or the new gift would show nowhere. */
function segarkan(pentas: PentasLomba, kartu: KartuGiftLomba) {
  const { splash } = pentas.keadaan;
  const urutan = splash.indexOf(kartu);
  kartu.t = Math.min(kartu.t, lamaMasuk(kartu));
  if (kartu.jenis !== 'samping' || urutan < 0 || !tertutup(pentas, kartu)) return;
  splash.splice(urutan, 1);
  tempatkan(kartu, splash);
  splash.push(kartu);
}

/** A running combo may not keep others from a big card of their own. */
const ditunggu = (pentas: PentasLomba, kartu: KartuGiftLomba): boolean =>
  kartu.jenis === 'besar' &&
  pentas.keadaan.splashAntre.some(
    (minta) => jenisKartu(minta) === 'besar' && minta.nama !== kartu.nama && kartuTergusur(pentas, minta) === kartu,
  );

function hentak(pentas: PentasLomba, kartu: KartuGiftLomba) {
  if (!kartu.hidup) return;
  const { palet, warnaTim } = pentas.rupa;
  const { x, y } = posisiSplashBesarLomba(pentas, kartu);
  const warna = kartu.sisi === 'maju' ? palet.emas : warnaTim.mundur.terang;
  guncangKameraLomba(pentas, GETAR_SPLASH_LOMBA[tierBesar(kartu)]);
  kilatLayarLomba(pentas, kartu.tier === 5 ? 0.6 : 0.3, WARNA_KILAT[kartu.sisi], true);
  cincinLomba(pentas, x, Math.min(y - 120, 0.86 * TINGGI_PANGGUNG_LOMBA), warna, 30, 300, 0.45, 14, true);
}

function kartuBaru(pentas: PentasLomba, minta: PermintaanKartuLomba): KartuGiftLomba {
  const { keadaan, rupa } = pentas;
  const { tier, ev, lain, lainNama } = minta;
  const jenis = jenisKartu(minta);
  const dur = WAKTU_TIER_LOMBA[tier].durSplash + TAMBAHAN[jenis];
  const tempat = { slot: 0, tumpuk: 0, duel: 0 };
  const kartu: KartuGiftLomba = {
    ...kartuAwal(minta),
    // The next race may have begun while it waited for its place.
    tunda: minta.tunda && !sedangLomba(keadaan),
    ...tempat,
    jenis,
    tier,
    ev,
    lain,
    lainNama,
    dur,
    pop: 0,
    lahir: keadaan.now,
    emas: false,
  };
  tempatkan(kartu, keadaan.splash);
  keadaan.splash.push(kartu);
  keadaan.combo[kunciCombo(minta)] = { s: kartu, akhir: keadaan.now };
  if (!minta.berbunyi) bunyiLomba(pentas, rupa.hud.bunyi.kartu[tier]);
  if (tier === 3) momenKameraLomba(pentas, 'dekat');
  if (jenis === 'besar') jadwalVisualLomba(pentas, 0.55 * lamaMasuk(kartu), () => hentak(pentas, kartu));
  return kartu;
}

/** Makes a side card or a big splash, or feeds the giver's combo. */
export function buatKartuSplashLomba(pentas: PentasLomba, minta: PermintaanKartuLomba): KartuGiftLomba {
  const { identik } = pentas.keadaan;
  const jumlah = (identik[kunciCombo(minta)] ?? 0) + minta.n;
  identik[kunciCombo(minta)] = jumlah;
  const lama = sambungCombo(pentas, minta);
  const kartu = lama && 'jenis' in lama ? lama : kartuBaru(pentas, minta);
  // In a flood a combo may not hold its place for ever.
  if (lama && bebanKartu(pentas) === 1 && !ditunggu(pentas, kartu)) segarkan(pentas, kartu);
  if (jumlah >= COMBO_EMAS_LOMBA && !kartu.emas) {
    jadikanEmas(kartu);
    if (lama) bunyiLomba(pentas, pentas.rupa.hud.bunyi.beruntun, { kuat: 0.6 });
  }
  return kartu;
}

/** Counts a giver among the further ones, once. */
export function tambahPemberi(kartu: Pick<KartuGiftLomba, 'lain' | 'lainNama'>, nama: string) {
  kartu.lainNama ??= new Set();
  // Counted on, since `lain` may already hold the further givers of the card's own gift.
  if (!kartu.lainNama.has(nama)) kartu.lain++;
  kartu.lainNama.add(nama);
}

/** Folds a request into the giver's own card, or as one more name into the team's newest; null when none stands. */
export function gabungKartuSplashLomba({ keadaan }: PentasLomba, minta: PermintaanKartuLomba): KartuGiftLomba | null {
  const sejenis = (kartu: KartuGiftLomba) => kartu.sisi === minta.sisi && kartu.jenis === jenisKartu(minta);
  const sendiri = keadaan.splash.findLast(({ nama, akey }) => nama === minta.nama && akey === minta.akey);
  const kartu = sendiri ?? keadaan.splash.findLast(sejenis);
  if (!kartu) return null;
  if (sendiri) tambahGift(kartu, minta);
  else tambahPemberi(kartu, minta.nama);
  kartu.pop = 1;
  return kartu;
}
