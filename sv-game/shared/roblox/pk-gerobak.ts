import { keRekam, keTeks, saringReal } from '../bersih/saring';

// The duel of two streamers' carts, as those who run the matches need it. Names that end in Dtk are seconds.

export const PK = {
  slot: 2,
  menangBawaan: 'finis',
  waktuLomba: 300,
  waktuMin: 60,
  waktuMaks: 900,
  tenggatLurus: 15,
  siapHitung: 10,
  kumpulDtk: 120,
  tiketDtk: 300,
  kodePanjang: 6,
  /** Without I, O, 0 and 1, which are read for one another. */
  kodeHuruf: 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789',
  tungguLawanDtk: 600,
  siapAntreDtk: 60,
  antreDetakDtk: 15,
  pindahDtk: 60,
  diamDtk: 1800,
  ruangMaks: 500,
  salahKode: { maks: 10, jendelaMs: 600_000 },
  pemisah: '.',
} as const;

export const MENANG_PK = ['waktu', 'finis'] as const;
export const ATURAN_PK_BAWAAN = { menang: PK.menangBawaan, waktu: PK.waktuLomba } as const;
export const FASE_PK = ['tunggu', 'siap', 'pesan', 'pindah', 'kumpul', 'lomba', 'hasil', 'selesai', 'batal'] as const;
export const AKSI_PK = ['pesan', 'pindah', 'room', 'atur', 'pergi', 'pulang', 'akhir'] as const;
export const PESAN_PK = {
  pk: 'lr_pk',
  server: 'lr_pk_server',
  gagal: 'lr_pk_gagal',
  hadir: 'lr_pk_hadir',
  sin: 'lr_sin',
} as const;

export function aturanPk(masuk?: unknown) {
  const { menang, waktu } = keRekam(masuk);
  return {
    menang: MENANG_PK.find((cara) => cara === menang) ?? PK.menangBawaan,
    waktu: Math.floor(saringReal(waktu, PK.waktuMin, PK.waktuMaks, PK.waktuLomba)),
  };
}

/** A viewer's key in a duel: the slot of his streamer, and his own id. */
export const pkKunci = (slot: number, id: unknown): string =>
  `${Math.floor(slot)}${PK.pemisah}${keTeks(id)}`.slice(0, 64);

export function pkUrai(kunci: unknown): { slot: number; id: string } | null {
  const [, slot, id] = /^([1-9])\.(.+)$/s.exec(keTeks(kunci)) ?? [];
  return Number(slot) <= PK.slot ? { slot: Number(slot), id } : null;
}

export const pkLabelHost = (slot: number): string => `Host ${slot}`;

/** The slot that a host's label names, or 0. */
export function pkSlotLabel(label: unknown): number {
  const slot = Number(/^Host ([1-9])$/.exec(keTeks(label))?.[1]);
  return slot <= PK.slot ? slot : 0;
}

/** A room code as it was typed, or "" when it can be none. */
export function kodePkBersih(masuk: unknown): string {
  const kode = keTeks(masuk).toUpperCase().replace(/[\s-]/g, '');
  return kode.length === PK.kodePanjang && [...kode].every((huruf) => PK.kodeHuruf.includes(huruf)) ? kode : '';
}
