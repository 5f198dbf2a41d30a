/*
 * Turns stored combo settings of unknown shape into a complete record. COMBO pairs each setting
 * with its own field cleaner and default, and the widget cleaner passes the input through it after
 * settling where the record switch is read from. The levels have a cleaner of their own, because
 * their thresholds depend on one another and can't be checked one at a time.
 */
import { bentuk, boolean, pilihan, rekamDari } from '../../../../sv-game/shared/bersih/bentuk';
import { keRekam, saringBool } from '../../../../sv-game/shared/bersih/saring';
import { angkaRentang, teksBersih } from '../dasar';
import { ANGKA_TAMPIL, bacaDaftar, hitungan, pilihanAngka, tanpaUlang, teks } from './medan';

// Growing gift combos.

/** From `at` gifts on, the word appears. */
export interface LevelCombo {
  at: number;
  kata: string;
}

const LEVEL_BAWAAN: readonly LevelCombo[] = [
  { at: 10, kata: 'NICE!' },
  { at: 20, kata: 'MANTAP!' },
  { at: 50, kata: 'GILA!' },
  { at: 100, kata: 'DEWA COMBO!' },
];
const AT_MAKS = 9999;

/** The four levels, strictly rising. */
export function bersihkanLevelCombo(masuk: unknown): LevelCombo[] {
  const tersimpan = bacaDaftar(masuk);
  // Mapping over the defaults yields four levels whatever the stored length. The objects are new
  // on each call, so the later steps can change `at` without touching LEVEL_BAWAAN.
  const level = LEVEL_BAWAAN.map((bawaan, i) => {
    const { at, kata } = keRekam(tersimpan[i]);
    return {
      at: angkaRentang(at, 1, AT_MAKS, bawaan.at),
      kata: typeof kata === 'string' ? teksBersih(kata, 20) : bawaan.kata,
    };
  }).sort((a, b) => a.at - b.at);
  // Equal thresholds are pushed up by one, so 50, 50, 50, 50 becomes 50, 51, 52, 53. This needs
  // the sorted order and can pass AT_MAKS.
  for (let i = 1; i < level.length; i++) level[i].at = Math.max(level[i].at, level[i - 1].at + 1);
  let batas = AT_MAKS;
  // Walks down from the highest level to undo that overshoot: 9999, 10000, 10001, 10002 becomes
  // 9996, 9997, 9998, 9999. The reversed array holds the same objects, so the changes land in
  // `level`.
  for (const isi of level.toReversed()) {
    isi.at = Math.min(isi.at, batas);
    batas = isi.at - 1;
  }
  return level;
}

/**
 * Lowercasing comes before the duplicates are dropped, so " Rose" and "rose" count once. The cut
 * to 30 comes last, so blanks and repeats take up no places.
 */
const namaGift = (masuk: unknown) =>
  tanpaUlang(
    bacaDaftar(masuk, 200)
      .map((isi) => teksBersih(isi, 60).toLowerCase())
      .filter(Boolean),
  ).slice(0, 30);

const COMBO = bentuk({
  /** All gifts, those from a coin tier on, or named ones. */
  pilih: pilihan(['semua', 'tingkat', 'gift'], 'semua'),
  minTier: hitungan(1, 0, 9),
  gifts: namaGift,
  minRepeat: hitungan(2, 1, 999),
  maks: hitungan(2, 1, 3),
  kataOn: boolean(true),
  lv: bersihkanLevelCombo,
  ringkasan: boolean(true),
  lama: pilihanAngka([3, 4, 6], 4),
  umum: boolean(true),
  umumBaca: boolean(false),
  tampil: rekamDari(bentuk({ gambar: boolean(true), koin: boolean(true), meter: boolean(true), rekor: boolean(true) })),
  efek: rekamDari(bentuk({ getar: boolean(true), bunyi: boolean(false) })),
  vol: hitungan(70, 0, 100),
  /** The alert leaves out gifts that the combo shows. */
  alertSkip: boolean(true),
  angka: pilihan(ANGKA_TAMPIL, 'lengkap'),
  teks: rekamDari(
    bentuk({
      label: teks(20),
      total: teks(20),
      selesai: teks(40, 'Combo selesai · ×{jumlah}'),
      rekor: teks(60, 'Rekor baru! {nama} combo ×{jumlah}'),
      satuan: teks(16),
    }),
  ),
});

export function bersihkanWidgetCombo(masuk: unknown) {
  const lama = keRekam(masuk);
  const tampil = keRekam(lama.tampil);
  // `showRecord` is the record's switch in older versions.
  const rekor = saringBool(tampil.rekor, lama.showRecord);
  // `rekor` has to be put inside `tampil` before cleaning, since COMBO looks for it there.
  // Afterwards `showRecord` copies the cleaned value, so the two agree on the next pass.
  const combo = COMBO.bersihkan({ ...lama, tampil: { ...tampil, rekor } });
  return { ...lama, ...combo, showRecord: combo.tampil.rekor };
}
