import { jepit } from '../../shared/bersih/saring';
import { BATAS_SAMPING } from './gerak';
import { hindarPolosZombi, RINTANGAN_ZOMBI } from './lintasan';
import { menutupi } from './rintangan';
import type { KeadaanZombi, RintanganRonde } from './tipe';

const PANDANG_RINTANGAN = 14;
const PANDANG_BONUS = 22;
const CUKUP_DEKAT = 0.06;

function rintanganBerikut(S: KeadaanZombi): RintanganRonde | null {
  for (const r of S.rintangan) {
    if (!r.lewat && r.z + RINTANGAN_ZOMBI[r.jenis].dalam / 2 > S.pos) return r;
  }
  return null;
}

/** The free place nearest to x. Animals are passed on the side that they come from. */
function tempatBebas(r: RintanganRonde, x: number): number {
  if (r.jenis === 'rombongan') return r.sisi * 2.3;
  if (!menutupi(r, x)) return x;
  let terdekat = x;
  let jarak = Number.POSITIVE_INFINITY;
  for (let desimeter = -10 * BATAS_SAMPING; desimeter <= 10 * BATAS_SAMPING; desimeter++) {
    const calon = desimeter / 10;
    if (menutupi(r, calon) || Math.abs(calon - x) >= jarak) continue;
    terdekat = calon;
    jarak = Math.abs(calon - x);
  }
  return terdekat;
}

/** Where the next bonus lies when it is safe to fetch, else the centre line. */
function tempatBonus(S: KeadaanZombi, berikut: RintanganRonde | null): number {
  for (const bonus of S.bonus) {
    if (bonus.diambil || bonus.z <= S.pos || bonus.z - S.pos >= PANDANG_BONUS) continue;
    return berikut && berikut.z < bonus.z + 4 ? 0 : bonus.x;
  }
  return 0;
}

/** The steering of the auto-pilot, which never jumps. The smart one avoids all obstacles and fetches bonuses. */
export function pilotOtomatis(S: KeadaanZombi, pintar: boolean): number {
  const r = rintanganBerikut(S);
  const hindar = r !== null && r.z - S.pos < PANDANG_RINTANGAN && (pintar || hindarPolosZombi(S.pola, r.i));
  let tujuan = 0;
  if (hindar) tujuan = tempatBebas(r, S.x);
  else if (pintar) tujuan = tempatBonus(S, r);
  // A free place mostly lies 0.05 m clear of the span: "near enough" would still be a hit.
  const belumBebas = hindar && menutupi(r, S.x) && !menutupi(r, tujuan);
  if (!belumBebas && Math.abs(tujuan - S.x) <= CUKUP_DEKAT) return 0;
  return jepit((tujuan - S.x) * 2.5, -1, 1);
}
