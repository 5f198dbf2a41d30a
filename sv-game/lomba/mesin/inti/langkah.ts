/*
 * Advances the core by one step of `dt` seconds. Due throws and hits and the host model come
 * first, then either a race step or the clock of the phases between races. A race step moves the
 * gap by host and band, then by each side's streams, and only then sets the clock on, so the
 * clash, the leader and the finish are judged on the new state.
 */
import { BATAS_KARET, KARET } from '../../../shared/lomba';
import { cabutJika } from '../cabut';
import { perbaruiAdu, perbaruiPemimpin } from './adu';
import { alirkanArusLomba, arusHabis, arusTercepat } from './arus';
import { jalankanAkhir, jalankanFaseLomba, setelJam } from './fase';
import { selesaikanRondeLomba } from './hasil';
import { sedangLomba } from './keadaan';
import { bayarKeGap, jalankanAcaraLomba } from './kena';
import type { RuangInti } from './ruang';
import type { KeadaanInti } from './tipe';

/** Metres per second by which one side must push harder to have a dominant stream. */
const NET_DOMINAN = 0.5;

/** Lets one side's streams pay a step, and sums their rates. */
function alirkanSisi({ S, lajuAdu }: RuangInti, sisi: 'maju' | 'mundur') {
  let bayar = 0;
  let nominal = 0;
  let kini = 0;
  let berbayar = 0;
  for (const arus of S.arus) {
    if (arus.sisi !== sisi) continue;
    bayar += alirkanArusLomba(arus);
    nominal += arus.laju;
    kini += arus.lajuNow;
    // Free streams move the gap like the others but stay out of `lajuAdu`.
    if (!arus.gratis) berbayar += arus.laju;
  }
  bayarKeGap(S, sisi, bayar);
  S.lajuNom[sisi] = nominal;
  S.lajuNow[sisi] = kini;
  lajuAdu[sisi] = berbayar;
}

function pilihDominan(S: KeadaanInti) {
  S.net = S.lajuNom.maju - S.lajuNom.mundur;
  // Rates of 40 and 39.8 give a net of 0.2, under the threshold, so no stream is dominant.
  const arus = Math.abs(S.net) >= NET_DOMINAN ? arusTercepat(S.arus, S.net > 0 ? 'maju' : 'mundur') : null;
  if (!arus) S.dominan = null;
  else if (arus.id !== S.dominan?.id) {
    const { sisi, kind, akey, tier, nama, id } = arus;
    S.dominan = { sisi, kind, akey, tier, nama, id };
  }
}

function gerakkanHostDanKaret(S: KeadaanInti, dt: number) {
  const host = S.host.laju * dt;
  // Up to `BATAS_KARET` from zero the band is slack; beyond that it pulls only on the excess,
  // towards zero from either side.
  const karet = Math.sign(S.gap) * KARET[S.A.karet] * Math.max(0, Math.abs(S.gap) - BATAS_KARET) * dt;
  S.gap += host - karet;
  S.akun.host += host;
  S.akun.karet += karet;
}

function langkahBalapan(R: RuangInti, dt: number) {
  const { S } = R;
  // The band pulls at the gap as the last step left it.
  gerakkanHostDanKaret(S, dt);
  alirkanSisi(R, 'maju');
  alirkanSisi(R, 'mundur');
  pilihDominan(S);
  setelJam(S, S.k + 1);
  const selesai = cabutJika(S.arus, arusHabis, null);
  if (selesai.length > 0) R.pancar({ e: 'arusSelesai', arus: selesai });
  perbaruiAdu(R, dt);
  R.game.sesudahAdu(R.lajuAdu);
  perbaruiPemimpin(R, dt);
  jalankanAkhir(R);
  // Comes last, so that the final step's payments are in the gap before the winner is decided.
  if (S.k >= S.K) selesaikanRondeLomba(R);
}

export function langkah(R: RuangInti, dt: number) {
  const { S } = R;
  S.now += dt;
  // A held ready phase keeps its `faseT` and resumes its count there, while `now` runs on and
  // throws still fall due.
  if (!(R.siapDitahan && S.fase === 'siap')) S.faseT += dt;
  jalankanAcaraLomba(R);
  R.game.langkahHost();
  if (sedangLomba(S)) langkahBalapan(R, dt);
  else jalankanFaseLomba(R);
}
