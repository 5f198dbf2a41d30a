import { tabelKunci } from '../../shared/bersih/saring';
import { AKSI_TANJAKAN, FISIKA_MOBIL } from '../../shared/tanjakan/tabel';
import { buatMobilAwal, type KendaliMobil, type LingkunganMobil, langkahMobil } from './mobil';

/** A calibrated push carries the car this many times the metres of its kind. */
export const KALI_KALIBRASI = 5;

const DT = 1 / 120;
const LEPAS: KendaliMobil = { gas: false, rem: false };
const rata = () => 0;

/** How far the car gets on flat ground with an acceleration for a time. */
function jarakUji(percepatan: number, detik: number) {
  const mobil = buatMobilAwal({ h: rata }, 0);
  const env: LingkunganMobil = {
    h: rata,
    dh: rata,
    dorong: 0,
    mesin: 1,
    cengkeram: 1,
    bensinAda: true,
    tembokAda: false,
    ujung: 1e9,
  };
  for (let i = 0; i < 180; i++) langkahMobil(mobil, DT, LEPAS, env);
  const mulai = mobil.x;
  let diam = 0;
  for (let t = 0; t < 90 && diam <= 0.3; t += DT) {
    env.dorong = t < detik ? percepatan : 0;
    langkahMobil(mobil, DT, LEPAS, env);
    if (t >= detik) diam = Math.abs(mobil.vx) < 0.02 ? diam + DT : 0;
  }
  return mobil.x - mulai;
}

/** The same for a mere point, as a first guess. */
function jarakTitik(percepatan: number, detik: number) {
  let v = 0;
  let jarak = 0;
  for (let t = 0; t < 60; t += DT) {
    const tahan = v > 0 ? FISIKA_MOBIL.gulir * FISIKA_MOBIL.gravitasi : 0;
    const a = (t < detik ? percepatan : 0) - tahan - (FISIKA_MOBIL.udara * v * v) / FISIKA_MOBIL.massa;
    v = Math.max(0, v + a * DT);
    jarak += v * DT;
    if (t >= detik && v === 0) break;
  }
  return jarak;
}

/** The acceleration that carries the car a signed distance when it acts for a time. */
export function kalibrasiDorong(meter: number, detik: number): number {
  if (!meter || !detik) return 0;
  const jauh = Math.abs(meter);
  const arah = Math.sign(meter);
  let bawah = 0;
  let atas = 400;
  for (let i = 0; i < 30; i++) {
    const tengah = (bawah + atas) / 2;
    if (jarakTitik(tengah, detik) < jauh) bawah = tengah;
    else atas = tengah;
  }
  let hasil = (bawah + atas) / 2;
  for (let i = 0; i < 4; i++) {
    const uji = Math.abs(jarakUji(arah * hasil, detik));
    if (uji === 0) break;
    hasil *= Math.sqrt(jauh / uji);
  }
  return arah * hasil;
}

/** The push of a duel's winner. */
const BONUS_ADU = { meter: 10, detik: 4 };

/** Results of `kalibrasiDorong` by "metres/seconds", so that no page computes them when it loads. */
const TERHITUNG: Readonly<Record<string, number>> = {
  '7.5/1': 4.75189,
  '10/4': 1.89043,
  '50/10': 1.84237,
  '50/14': 1.56892,
  '75/10': 2.13069,
  '250/15': 2.95211,
  '250/18': 2.52987,
  '500/20': 4.08409,
  '500/22': 3.68316,
  '1000/22': 8.99411,
  '1500/6': 452.143,
  '1500/25': 14.5051,
  '1500/26': 13.6249,
  '4950/30': 306.643,
  '5000/30': 319.174,
  '9950/30': 4631.3,
  '14950/30': 10451,
  '24950/30': 29098,
  '49950/30': 116597,
  '149950/30': 1050570,
};

const hitung = (meter: number, detik: number) => TERHITUNG[`${meter}/${detik}`] ?? kalibrasiDorong(meter, detik);

export const kalibrasiBonus = (): number => hitung(BONUS_ADU.meter, BONUS_ADU.detik);

/** Calibrated acceleration of one unit of each kind that pushes; it feeds only the tug of the HUD. */
export const KALIBRASI_DORONG: Readonly<Record<string, number>> = tabelKunci(
  Object.fromEntries(
    Object.entries(AKSI_TANJAKAN)
      .filter(([, { dorong }]) => dorong)
      .map(([kind, { dorong, detik }]) => [kind, hitung(Math.abs(dorong ?? 0) * KALI_KALIBRASI, detik)]),
  ),
);
