import { bulatkan } from '../../../shared/bersih/saring';
import type { Tim } from '../../../shared/tim';
import { cabutJika } from '../cabut';
import { DURASI_LIKE_LOMBA, TOLERANSI } from '../tetapan';
import { buatArusLomba, tambahArusLomba } from './arus';
import { nolPerTim, sedangLomba } from './keadaan';
import type { RuangInti } from './ruang';
import type { AcaraLomba, ArusGift, GiftLomba, KeadaanInti, PerTim } from './tipe';

// From a booked gift to the gap: its throw, its hit, and the settling of what is still on its way.

/** From this many streams on, a hit joins an equal one that is at most `UMUR_GABUNG` seconds old. */
const ARUS_RAMAI = 400;
const UMUR_GABUNG = 0.1;

function gabungKeArus(S: KeadaanInti, gift: GiftLomba): ArusGift | null {
  if (S.arus.length < ARUS_RAMAI) return null;
  for (let i = S.arus.length - 1; i >= 0 && S.now - S.arus[i].t0 <= UMUR_GABUNG + TOLERANSI; i--) {
    const arus = S.arus[i];
    const sama = arus.kind === gift.kind && arus.unit === gift.unit && arus.gratis === gift.gratis;
    if (sama && arus.kAwal + arus.n <= S.K && tambahArusLomba(arus, gift.n)) return arus;
  }
  return null;
}

/** Field by field: spreading the gift makes a flood half again as costly. */
function bukaArus(S: KeadaanInti, { id, sisi, kind, akey, tier, nama, koin, gratis, unit, n, like }: GiftLomba) {
  const arus = buatArusLomba({
    id,
    sisi,
    kind,
    akey,
    tier,
    nama,
    koin,
    gratis,
    unit,
    mult: n,
    now: S.now,
    kAwal: S.k,
    nMaks: Math.max(1, S.K - S.k),
    dur: like ? DURASI_LIKE_LOMBA : 0,
  });
  S.arus.push(arus);
  return arus;
}

function mulaiArusLomba(R: RuangInti, gift: GiftLomba) {
  R.pancar({ e: 'kena', gift, arus: gabungKeArus(R.S, gift) ?? bukaArus(R.S, gift) });
}

const jatuhTempo = (acara: AcaraLomba, S: KeadaanInti) =>
  acara.jenis === 'lepas' ? acara.t <= S.now + TOLERANSI : acara.k <= S.k && sedangLomba(S);

export function jalankanAcaraLomba(R: RuangInti) {
  for (const acara of cabutJika(R.S.acara, jatuhTempo, R.S)) {
    if (acara.jenis === 'kena') mulaiArusLomba(R, acara.g);
    else R.pancar({ e: 'lepas', gift: acara.g });
  }
}

/** The only way by which a gift's metres reach the gap, so that the ledger cannot miss any. */
export function bayarKeGap(S: KeadaanInti, sisi: Tim, meter: number) {
  if (sisi === 'maju') {
    S.gap += meter;
    S.akun.alirMaju += meter;
  } else {
    S.gap -= meter;
    S.akun.alirMundur += meter;
  }
}

const cabutYangBelumKena = (S: KeadaanInti): GiftLomba[] =>
  cabutJika(S.acara, (acara, jenis) => acara.jenis === jenis, 'kena').map((acara) => acara.g);

/** Pays out and ends every stream; gives the metres that this took. */
function lunasiArus({ S, pancar }: RuangInti): number {
  const semua = S.arus.splice(0);
  let total = 0;
  for (const arus of semua) {
    bayarKeGap(S, arus.sisi, arus.sisa);
    total += arus.sisa;
    arus.sisa = 0;
    arus.k = arus.n;
  }
  if (semua.length > 0) pancar({ e: 'arusSelesai', arus: semua });
  return total;
}

/** Lets every gift in flight hit and every stream pay, now. */
export function siram(R: RuangInti) {
  for (const gift of cabutYangBelumKena(R.S)) mulaiArusLomba(R, gift);
  lunasiArus(R);
}

/** At the finish nothing should be owed any more. What is, counts all the same and is reported. */
export function tuntaskanArusLomba(R: RuangInti) {
  const { S } = R;
  let utang = 0;
  for (const { sisi, unit, n } of cabutYangBelumKena(S)) {
    bayarKeGap(S, sisi, unit * n);
    utang += unit * n;
  }
  utang += lunasiArus(R);
  if (utang <= TOLERANSI) return;
  S.galat++;
  S.akun.galatMeter += utang;
  R.pancar({ e: 'galat', jenis: 'padat', pesan: 'sisa arus di garis finis', info: `${bulatkan(utang, 2)} m` });
}

/** Metres that are paid for and not yet in the gap: in streams, in flight, or held. */
export function tertunda(S: KeadaanInti): PerTim<number> {
  const meter = nolPerTim();
  for (const { sisi, sisa } of S.arus) meter[sisi] += sisa;
  for (const { jenis, g } of S.acara) if (jenis === 'kena') meter[g.sisi] += g.unit * g.n;
  for (const { sisi, unit, n } of S.tunda) meter[sisi] += unit * n;
  return meter;
}
