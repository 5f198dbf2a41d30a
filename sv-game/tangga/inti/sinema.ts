import { dekati } from '../../shared/kurva';
import { SINEMA_GABUNG, SINEMA_HITUNG_AMAN, SINEMA_KAMERA, SINEMA_SPLASH, waktuTier } from '../tetapan';
import { nolPerSisi } from './keadaan-awal';
import { sisaHitung } from './ronde';
import { LAJU_HALUS, type Ruang, TIPIS } from './ruang';
import type { DorongTangga, KeadaanInti, ModeSinema, SinemaTangga } from './tipe';

/** Seconds for which a full cutscene still pauses the game. */
export const sisaJeda = ({ sinema }: KeadaanInti): number => (sinema?.jeda ? sinema.dur - sinema.t : 0);

const sudahLama = (S: KeadaanInti, sejak: number) => S.now - sejak >= SINEMA_GABUNG - TIPIS;

/** A full cutscene interrupts neither a result nor the countdown's end, and does not follow another at once. */
export function pilihModeSinema(S: KeadaanInti): ModeSinema | null {
  if (S.A.sinematik === 'mati') return null;
  if (S.sinema?.jeda) return 'gabung';
  const genting = S.rayakan > 0 || sisaHitung(S) <= SINEMA_HITUNG_AMAN + TIPIS;
  return S.A.sinematik === 'singkat' || genting || !sudahLama(S, S.sinemaAkhir) ? 'singkat' : 'penuh';
}

const sinemaBaru = ({ id, sisi, akey, kind, nama, n, km, tingkat, t0 }: DorongTangga): SinemaTangga => ({
  ...{ id, sisi, akey, kind, nama, n, ...(km && { km, tingkat }) },
  ...{ t: 0, dur: SINEMA_SPLASH + SINEMA_KAMERA, jeda: true, kamera: false, mulai: t0 },
});

/** Shows a cutscene gift at once, however long its pushes have to wait in their lane. */
export function sambutSinema({ S, pancar }: Ruang, dorong: DorongTangga, mode: ModeSinema) {
  const penuh = mode === 'penuh' ? sinemaBaru(dorong) : null;
  if (penuh) S.sinema = penuh;
  const gelombangBaru = mode === 'singkat' && sudahLama(S, S.sinemaAkhir) && sudahLama(S, S.sinemaLalu);
  if (penuh || gelombangBaru) S.sinemaN = nolPerSisi();
  S.sinemaLalu = S.now;
  S.sinemaN[dorong.sisi] += dorong.n;
  dorong.sinema = mode;
  dorong.kenaDlm = sisaJeda(S) + (mode === 'singkat' ? waktuTier(dorong.tier).kena : 0);
  pancar('gift', dorong);
  if (penuh) pancar('sinemaMulai', penuh);
  if (mode === 'gabung') pancar('sinemaGabung', dorong);
}

export function akhiriSinema({ S, pancar }: Ruang) {
  const { sinema } = S;
  if (!sinema) return;
  S.sinema = null;
  S.sinemaAkhir = S.now;
  pancar('sinemaSelesai', sinema);
}

/** A tick in which only the cutscene's own clock runs. */
export function langkahJeda(ruang: Ruang, sinema: SinemaTangga, dt: number) {
  const { S } = ruang;
  for (const acara of S.acara) acara.t += dt;
  sinema.t += dt;
  S.jalan = S.berusaha = false;
  S.netNow = S.lajuNow.naik = S.lajuNow.turun = 0;
  S.netHalus = dekati(S.netHalus, 0, LAJU_HALUS, dt);
  if (!sinema.kamera && sinema.t >= SINEMA_SPLASH - TIPIS) {
    sinema.kamera = true;
    ruang.pancar('sinemaKamera', sinema);
  }
  if (sinema.t >= sinema.dur - TIPIS) akhiriSinema(ruang);
}
