import { buatPeta } from '../../runtime/keadaan/jepit';
import { sisiLajur } from '../lajur';
import { LANGKAH_DT, waktuTier } from '../tetapan';
import { type AntreanLajur, ambilAntrean, durEntri, type EntriAntrean, jumlahEntri, tanggaEntri } from './antrean';
import { buatArus } from './arus';
import { diPuncak, type Ruang, TIPIS } from './ruang';
import { sisaJeda } from './sinema';
import type { AcaraInti, DorongLuncur, KeadaanInti, Pengirim } from './tipe';

// From a lane's queue to a flow: the launch, the throw and the hit.

export const JEDA_KENA_LIKE = 0.15;
/** A lane that has more seconds of pushes than this runs them off faster: no gift may act minutes after it was sent. */
const TUNGGU_MAKS = 20;

/** After a full cutscene or a change of version there is nothing to throw. */
const langsungKena = ({ sinema }: EntriAntrean) => sinema !== null && sinema !== 'singkat';

function jedaKena(entri: EntriAntrean): number {
  if (langsungKena(entri)) return 0;
  return entri.like ? JEDA_KENA_LIKE : waktuTier(entri.tier).kena;
}

/** Ticks for which a lane's flows still run. */
function sisaTick(S: KeadaanInti, akey: string): number {
  let sisa = 0;
  for (const arus of S.arus) if (arus.akey === akey) sisa = Math.max(sisa, arus.n - arus.k);
  return sisa;
}

/** An entry leaves just so early that it hits when the lane's flow ends. */
function siapLuncur(S: KeadaanInti, akey: string, entri: EntriAntrean): boolean {
  if (sisaTick(S, akey) > Math.max(1, Math.ceil(jedaKena(entri) / LANGKAH_DT - 1e-6))) return false;
  for (const { jenis, g } of S.acara) if (jenis === 'kena' && g.akey === akey) return false;
  return true;
}

/**
 * Seconds over which an entry that has left its queue flows: never above the rules' highest rate, and at least as long as
 * the next throw takes, or the host would jerk.
 */
function lamaLuncur(lajuMaks: number, antrean: AntreanLajur, entri: EntriAntrean): number {
  const lama = durEntri(entri, lajuMaks);
  const semua = antrean.daftar.reduce((jumlah, satu) => jumlah + durEntri(satu, lajuMaks), lama);
  const cepat = Math.max(antrean.cepat, semua / TUNGGU_MAKS);
  antrean.cepat = antrean.daftar.length > 0 ? cepat : 1;
  return Math.min(lama, Math.max(lama / cepat, tanggaEntri(entri) / lajuMaks, jedaKena(entri)));
}

function dorongLuncur({ S, beda }: Ruang, akey: string, entri: EntriAntrean): DorongLuncur {
  const { tier, like, gratis, nama, koin, unit } = entri;
  const { ev, av } = entri.per[nama];
  const { lajuMaks } = S.A;
  const ciri = beda.kenaliEntri(akey, entri);
  return {
    id: ++S.seq,
    ...ciri,
    ...{ akey, sisi: sisiLajur(akey), tier, like, gratis, nama, ev, av, koin, unit, tangga: unit },
    n: jumlahEntri(entri),
    jumlah: tanggaEntri(entri),
    // For how long a push dominates is part of what was paid for.
    dur: ciri.kuasai ? durEntri(entri, lajuMaks) : lamaLuncur(lajuMaks, S.antre[akey], entri),
    per: Object.assign(buatPeta<Pengirim>(), entri.per),
    pengirim: Object.keys(entri.per).length + (entri.lain > 0 ? 1 : 0),
    ...{ t0: S.now, sinema: null, kenaDlm: sisaJeda(S) + jedaKena(entri) },
  };
}

/** Launches the lane's first entry when its time has come. */
export function cobaLuncur(ruang: Ruang, akey: string): DorongLuncur | null {
  const { S } = ruang;
  const antrean = S.antre[akey];
  const entri = antrean?.daftar.at(0);
  if (!entri || !siapLuncur(S, akey, entri)) return null;
  ambilAntrean(antrean);
  const g = dorongLuncur(ruang, akey, entri);
  if (!entri.like && !langsungKena(entri)) {
    S.acara.push({ t: S.now + waktuTier(entri.tier).lepas, seq: ++S.seq, jenis: 'lepas', g });
  }
  S.acara.push({ t: S.now + jedaKena(entri), seq: ++S.seq, jenis: 'kena', g });
  // A cutscene gift was shown when it came.
  if (entri.sinema === null) ruang.pancar('gift', g);
  return g;
}

function mulaiArus({ S, beda, pancar }: Ruang, dorong: DorongLuncur) {
  // While a result shows nothing flows: the push begins with the next round.
  const ronde = S.rayakan > 0 ? S.ronde + 1 : S.ronde;
  const arus = buatArus({ ...dorong, ulang: dorong.n, now: S.now, ronde });
  beda.lengkapiArus?.(arus, dorong);
  S.arus.push(arus);
  S.akun[dorong.sisi === 'naik' ? 'masukNaik' : 'masukTurun'] += dorong.jumlah;
  pancar('kena', dorong, arus);
  if (arus.kuasai) pancar('kuasaiMulai', dorong, arus);
  if (dorong.sisi === 'naik' && diPuncak(S)) pancar('tahanPuncak');
}

function acaraTerawal({ acara, now }: KeadaanInti): AcaraInti | null {
  let terawal: AcaraInti | null = null;
  for (const satu of acara) {
    if (satu.t <= now + TIPIS && (!terawal || (satu.t - terawal.t || satu.seq - terawal.seq) < 0)) terawal = satu;
  }
  return terawal;
}

/** They leave the list one by one, so that a listener who stores the round finds those that are still to come. */
export function jalankanAcara(ruang: Ruang) {
  const { S } = ruang;
  for (let acara = acaraTerawal(S); acara; acara = acaraTerawal(S)) {
    if (acara.jenis === 'kena' && sisaTick(S, acara.g.akey) > 1) {
      // The lane's flow stood still for a result: try again in the next tick.
      acara.t = S.now + LANGKAH_DT / 2;
      continue;
    }
    S.acara.splice(S.acara.indexOf(acara), 1);
    if (acara.jenis === 'kena') mulaiArus(ruang, acara.g);
    else ruang.pancar('lepas', acara.g);
  }
}
