import { bentuk, boolean, bulat, pilihan, rekamDari } from '../../../../sv-game/shared/bersih/bentuk';
import { adalahRekam, ambilMilik, keRekam, type Rekam } from '../../../../sv-game/shared/bersih/saring';
import { ANGKA_TAMPIL, hitungan, kunciDari, perKunci, teks } from './medan';
import { teksMilik } from './teks-widget';
import { daftarTonggak } from './tonggak';

// A target that the viewers reach together.

/** What a target can count: its unit, and the step that suits it. */
const JENIS = {
  like: ['like', 1000],
  gift: ['koin', 500],
  jumlahgift: ['gift', 50],
  follow: ['follower', 10],
  share: ['share', 5],
  komentar: ['komentar', 100],
  masuk: ['penonton', 100],
  penonton: ['penonton', 50],
  langganan: ['langganan', 5],
  rupiah: ['rupiah', 50_000],
} as const;

export type JenisGoal = keyof typeof JENIS;

const NILAI_MAKS = 1_000_000_000;

export const LANGKAH_GOAL_BAWAAN = Object.fromEntries(
  Object.entries(JENIS).map(([jenis, [, langkah]]) => [jenis, langkah]),
) as Record<JenisGoal, number>;

const GOAL = bentuk({
  pos: pilihan(['atas', 'bawah'], 'atas'),
  kind: pilihan(kunciDari(JENIS), 'like'),
  /** Every step again, one target, or a list of steps. */
  cara: pilihan(['kelipatan', 'sekali', 'daftar'], 'kelipatan'),
  daftar: daftarTonggak(1, NILAI_MAKS),
  setelahSekali: pilihan(['tetap', 'sembunyi'], 'tetap'),
  rayakan: boolean(true),
  umum: boolean(true),
  umumBaca: boolean(false),
  tampil: perKunci(['angka', 'persen', 'sisa', 'hadiah'], () => boolean(true)),
  nolTiapLive: boolean(true),
  angka: pilihan(ANGKA_TAMPIL, 'lengkap'),
  teks: rekamDari(
    bentuk({
      judul: teks(40),
      selesai: teks(40, 'Target tercapai'),
      sisa: teks(60, 'Kurang {sisa} {satuan} lagi'),
      ajakan: teks(30),
      satuan: teks(16),
      umum: teks(60, 'Target {target} {satuan} tercapai!'),
    }),
  ),
});

// ---------------------------------------------------------------- the old format: a list of up to three targets

const ITEM_LAMA = bentuk({
  kind: pilihan(['like', 'koin', 'follow', 'share', 'donasi', 'viewers'], 'like'),
  target: bulat(1000, { min: 1, maks: NILAI_MAKS }),
  title: teks(60),
});

export type ItemGoal = ReturnType<typeof ITEM_LAMA.bersihkan>;

const MEDAN_BARU = [
  'cara',
  'step',
  'daftar',
  'setelahSekali',
  'rayakan',
  'umum',
  'umumBaca',
  'tampil',
  'nolTiapLive',
  'angka',
  'teks',
];

/** The goal kind of an old item; donations and viewers have none. */
const jenisDariItem = (kind: unknown): JenisGoal | undefined => {
  const jenis = kind === 'koin' ? 'gift' : kind;
  return Object.hasOwn(JENIS, String(jenis)) ? (jenis as JenisGoal) : undefined;
};

const itemDariJenis = (jenis: JenisGoal): ItemGoal['kind'] =>
  jenis === 'gift' ? 'koin' : jenis === 'follow' || jenis === 'share' ? jenis : 'like';

function bacaItemLama(lama: Rekam, formatBaru: boolean): ItemGoal[] {
  if (Array.isArray(lama.items)) return lama.items.slice(0, 3).map(ITEM_LAMA.bersihkan);
  return !formatBaru && lama.kind ? [ITEM_LAMA.bersihkan(lama)] : [];
}

/** What every account once began with; nobody chose it. */
const itemBawaanLama = ({ kind, target, title }: ItemGoal) =>
  kind === 'like' && target === 1000 && title === 'Target like live ini';

export function bersihkanWidgetGoal(masuk: unknown) {
  const lama = keRekam(masuk);
  const formatBaru = MEDAN_BARU.some((medan) => Object.hasOwn(lama, medan));
  const items = bacaItemLama(lama, formatBaru);
  const jenisPertama = jenisDariItem(items[0]?.kind);
  const bawaanLama = !formatBaru && !lama.on && items.length === 1 && itemBawaanLama(items[0]);
  /** The old target that the widget goes on with. */
  const pertama = jenisPertama && !bawaanLama ? items[0] : undefined;

  const goal = GOAL.bersihkan({
    ...lama,
    kind: (formatBaru && jenisDariItem(lama.kind)) || (pertama && jenisPertama),
    cara: formatBaru ? lama.cara : pertama && 'sekali',
    teks: adalahRekam(lama.teks) ? lama.teks : { judul: pertama?.title },
  });
  const langkah = LANGKAH_GOAL_BAWAAN[goal.kind];
  const step = hitungan(langkah, 1, NILAI_MAKS)(lama.step);
  const target = hitungan(10 * langkah, 1, NILAI_MAKS)((formatBaru ? lama.target : undefined) ?? pertama?.target);

  const capaian = { kelipatan: step, sekali: target, daftar: goal.daftar[0]?.at ?? step }[goal.cara];
  const item: ItemGoal = { kind: itemDariJenis(goal.kind), target: capaian, title: goal.teks.judul };
  // Older readers know the list only.
  const semua = [item, ...(jenisPertama ? items.slice(1) : items)].slice(0, 3);
  return { ...lama, ...goal, step, target, items: semua };
}

/** The unit of what the target counts: the widget's own word, unless another kind is asked for. */
export function satuanGoal(widget: unknown, jenis?: unknown): string {
  const { kind, teks: milik } = keRekam(widget);
  const ini = jenis ?? kind;
  return (
    (ini === kind && teksMilik(milik, 'satuan')) || (ambilMilik<readonly [string, number]>(JENIS, ini)?.[0] ?? 'like')
  );
}
