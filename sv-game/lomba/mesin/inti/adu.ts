import type { Tim } from '../../../shared/tim';
import { AMBANG_ADU_LOMBA, TOLERANSI } from '../tetapan';
import { arusTercepat } from './arus';
import type { RuangInti } from './ruang';

// The two moments of a close race: the clash and the overtake.

/** Seconds for which both sides must press before a clash starts, and one must let go before it ends. */
const LAMA_CALON = 0.3;
const LAMA_PADAM = 0.35;
/** A clash of at least these seconds ends in a breakthrough. */
const LAMA_LEPAS = 0.8;

/** Metres of gap that make a leader. */
const AMBANG_PIMPIN = 2;
/** Overtakes are told from this race position on, not in the last seconds, and seconds apart. */
const SALIP_MULAI = 75;
const SALIP_SISA = 3;
const SALIP_JEDA = 8;

function levelAdu(lajuLemah: number): number {
  let level = 0;
  for (const ambang of AMBANG_ADU_LOMBA) if (lajuLemah >= ambang) level++;
  return level;
}

function akhiriAdu({ S, pancar, lajuAdu: { maju, mundur } }: RuangInti) {
  const { adu } = S;
  adu.on = false;
  adu.calon = 0;
  if (S.now - adu.mulai - adu.padam < LAMA_LEPAS - TOLERANSI) pancar({ e: 'aduPadam' });
  else if (maju === mundur) pancar({ e: 'aduLepas', sisi: 'seri' });
  else pancar({ e: 'aduLepas', sisi: maju > mundur ? 'maju' : 'mundur' });
}

export function perbaruiAdu(R: RuangInti, dt: number) {
  const { adu, now } = R.S;
  const level = levelAdu(Math.min(R.lajuAdu.maju, R.lajuAdu.mundur));
  if (!adu.on) {
    adu.calon = level > 0 ? adu.calon + dt : 0;
    if (adu.calon < LAMA_CALON - TOLERANSI) return;
    Object.assign(adu, { on: true, mulai: now, padam: 0, lv: level });
    R.pancar({ e: 'aduMulai', level });
  } else if (level > 0) {
    const naik = level > adu.lv;
    adu.padam = 0;
    adu.lv = level;
    if (naik) R.pancar({ e: 'aduLevel', level });
  } else {
    adu.padam += dt;
    if (adu.padam >= LAMA_PADAM - TOLERANSI) akhiriAdu(R);
  }
}

/** The side that a gap makes the leader; a narrow one leaves the lead where it is. */
export function pemimpinDariGap(gap: number): Tim | null {
  if (Math.abs(gap) <= AMBANG_PIMPIN) return null;
  return gap > 0 ? 'maju' : 'mundur';
}

export function perbaruiPemimpin({ S, game, pancar }: RuangInti, dt: number) {
  S.salipJeda = Math.max(0, S.salipJeda - dt);
  const lama = S.pemimpin;
  const tim = pemimpinDariGap(S.gap);
  if (!tim || tim === lama) return;
  S.pemimpin = tim;
  if (!lama) return;
  S.salipN++;
  if (S.rata <= SALIP_MULAI || S.sisa <= SALIP_SISA || S.salipJeda > TOLERANSI) return;
  S.salipJeda = SALIP_JEDA;
  pancar({ e: 'salip', tim, nama: arusTercepat(S.arus, tim)?.nama ?? game.namaBawaan[tim] });
}
