/*
 * Builds the state that the race runs on. `awalRonde` gives the fields that start afresh with a
 * round, and `keadaanBaru` sets them for round 1 among those meant to last, such as members, held
 * gifts, wins and the clock. Where a field is placed therefore decides whether the next round
 * clears it.
 */
import { buatPeta } from '../../runtime/keadaan/jepit';
import { type AturanPentoldaki, temaRondePentoldaki } from '../../shared/pentoldaki';
import { perTim } from '../../shared/tim';
import { buatLintasanPentoldaki } from './lintasan';
import { BELUM_PERNAH } from './tetapan';
import type { HostPentoldaki, KeadaanPentoldaki } from './tipe';

/**
 * A new object per call, because the counters are changed in place and must not be shared between
 * fields.
 */
const nol = () => perTim(() => 0);

/**
 * The list of take-off times can be handed in, so that a fresh host keeps the earlier jumps; it is
 * held as given, not copied.
 */
export const hostBaru = (otomatis: boolean, lompatT0: number[] = []): HostPentoldaki => ({
  y: 0,
  vy: 0,
  udara: false,
  tekan: BELUM_PERNAH,
  antre: false,
  jedaDarat: 0,
  henti: 0,
  mundurLaju: 0,
  diam: 0,
  menoleh: false,
  otomatis,
  keadaan: 'jalan',
  lompatT0,
});

/** The fields that every round begins anew. */
export function awalRonde(A: AturanPentoldaki, ronde: number) {
  const { id: tema, pola } = temaRondePentoldaki(ronde);
  // The course comes frozen from a cache shared by all rounds of the same pattern and length, so
  // each obstacle is copied below to get flags of its own.
  const { rintangan } = buatLintasanPentoldaki(pola, A.panjang);
  return {
    fase: 'ayo',
    faseT: 0,
    ronde,
    waktu: 0,
    tema,
    pola,
    pos: 0,
    vMaju: 0,
    laju: nol(),
    hpGerbang: A.hp,
    hpGerbangMax: A.hp,
    hpGerobak: A.hp,
    hpGerobakMax: A.hp,
    dorong: [],
    matiRintangan: 0,
    rintangan: rintangan.map((letak) => ({ ...letak, lewat: false, kena: false, tersapu: false })),
    lolosBeruntun: 0,
    koinRonde: nol(),
    koinTim: { maju: buatPeta(), mundur: buatPeta() },
    giftT: perTim(() => BELUM_PERNAH),
    adu: { on: false, t: 0, lv: 0, jeda: 0 },
    sinema: null,
    akhirT: 0,
    hasil: null,
  } satisfies Partial<KeadaanPentoldaki>;
}

/**
 * `seq` and `ordKoin` are raised before use, so the first member and the first coin line get 1.
 * They are not among the round's fields, and go on counting.
 */
export const keadaanBaru = (A: AturanPentoldaki): KeadaanPentoldaki => ({
  A,
  now: 0,
  win: 0,
  ...awalRonde(A, 1),
  tunda: buatPeta(),
  tundaM: buatPeta(),
  host: hostBaru(false),
  anggota: { maju: buatPeta(), mundur: buatPeta() },
  jumlah: nol(),
  terdaftar: nol(),
  seq: 0,
  raja: null,
  ordKoin: 0,
  tahan: false,
  sinemaAkhir: BELUM_PERNAH,
  sinemaBeruntun: 0,
  akun: { gift: 0, gratis: 0, koin: nol(), mMasuk: nol(), mJalan: nol(), hp: { gerbang: 0, gerobak: 0 } },
});
