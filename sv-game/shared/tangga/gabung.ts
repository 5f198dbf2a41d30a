import { type CaraGabung, putuskanGabung, timDariKomentar } from '../aturan/penonton';
import type { Tim } from '../tim';
import { KATA_GABUNG_TANGGA } from './sisi';

/** What is known of a viewer who has a team. */
export interface AnggotaM {
  tim?: unknown;
  /** When he last joined. */
  t?: number;
  /** He was placed, and did not choose. */
  otomatis?: boolean;
  /** The round of his last gift. */
  giftRonde?: number;
}

/** `now`, `pindahJeda` and the viewer's `t` are in one unit, the caller's. */
export interface SaatGabungM {
  now?: number;
  ronde?: number;
  pindahJeda?: number;
}

export type PutusanGabungM = '' | 'gabung' | 'sama' | 'kunci' | 'pindah';

function baruBergabung({ t = Number.NaN, otomatis }: AnggotaM, { now = Number.NaN, pindahJeda = 0 }: SaatGabungM) {
  return !otomatis && pindahJeda > 0 && Number.isFinite(now) && Number.isFinite(t) && now - t < pindahJeda;
}

/** What a wish to join does. Who gave a gift in this round, or has only just chosen, stays in his team. */
export function putuskanGabungM(
  anggota: AnggotaM | null | undefined,
  tim: unknown,
  cara?: CaraGabung,
  saat: SaatGabungM = {},
): PutusanGabungM {
  const putusan = putuskanGabung(anggota, tim, cara);
  if (putusan === 'tetap') return 'kunci';
  if (putusan !== 'pindah' || !anggota) return putusan;
  const sudahGift = Number.isFinite(anggota.giftRonde) && anggota.giftRonde === saat.ronde;
  return sudahGift || (cara === 'komentar' && baruBergabung(anggota, saat)) ? 'kunci' : 'pindah';
}

/** The team whose join word the comment is. */
export const komenGabungM = (
  komentar: unknown,
  join: { kataMaju?: unknown; kataMundur?: unknown } | null = null,
): Tim | '' => timDariKomentar(komentar, join, KATA_GABUNG_TANGGA);
