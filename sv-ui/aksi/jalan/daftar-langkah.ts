/*
 * Walks a list of steps and waits for each one before it starts the next. Containers call back
 * into `jalankanDaftarLangkah` or `jalankanLangkah`, so they nest to any depth, and the values,
 * the signal and the context travel down with them. A container that has to tell its inner steps
 * more passes a copy of the context, so the steps beside it do not see the change. Stopping works
 * through the signal, which is checked between steps and between rounds.
 */
import { adalahRekam } from '../../../sv-game/shared/bersih/saring';
import {
  type AksiKustom,
  bersihkanAksi,
  cekAksiBerbayar,
  cekItemGratis,
  cekLangkahBerulang,
  type LangkahAksi,
  type LangkahBerulang,
  type LangkahDari,
  pilihCabangAcak,
  pilihCabangTerberat,
  RANTAI_PICU_MAKS,
  waktuLangkah,
} from '../../inti/model-aksi';
import { ambilKeadaan } from '../../inti/toko';
import { tulisLogAksi } from '../log';
import { tungguLanjut, tungguMs } from '../suara/jeda';
import { tanggaLive } from './game-live';
import type { KonteksLangkah, NilaiTemplat } from './konteks';
import { jalankanSatuLangkah } from './satu-langkah';

// Steps in order: containers, other actions' steps and repeated input. Single steps are done in `satu-langkah`.

type Lari = [nilai: NilaiTemplat, signal: AbortSignal, konteks: KonteksLangkah];

/** Runs steps one after the other. A pause takes effect between two of them. */
export async function jalankanDaftarLangkah(daftar: LangkahAksi[] | undefined, ...lari: Lari): Promise<void> {
  const [, signal, { jeda }] = lari;
  for (const langkah of daftar ?? []) {
    // A run can be stopped while it is paused, so the signal is checked after the wait and not
    // before it.
    await tungguLanjut(jeda, signal);
    if (signal.aborted) return;
    await jalankanLangkah(langkah, ...lari);
  }
}

async function jalankanLangkah(langkah: LangkahAksi, ...lari: Lari): Promise<void> {
  // An entry that is not an object is passed over, and the list goes on.
  if (!adalahRekam(langkah)) return;
  if (langkah.t === 'alur') await jalankanAlur(langkah, ...lari);
  else if (langkah.t === 'suara' && langkah.k === 'selama') await jalankanSelamaSuara(langkah, ...lari);
  else if (cekLangkahBerulang(langkah)) await jalankanLangkahUlang(langkah, ...lari);
  else await jalankanSatuLangkah(langkah, ...lari);
}

async function jalankanAlur(
  langkah: LangkahDari<'alur.acak' | 'alur.bersamaan' | 'alur.picu'>,
  ...lari: Lari
): Promise<void> {
  const [, , { item, pasti }] = lari;
  switch (langkah.k) {
    case 'acak': {
      // Only a free run without `pasti` draws a branch by chance; any other takes the heaviest. If
      // no branch comes back, the list is undefined and nothing runs.
      const pilih = pasti || !cekItemGratis(item) ? pilihCabangTerberat : pilihCabangAcak;
      await jalankanDaftarLangkah(pilih(langkah.cabang)?.langkah, ...lari);
      break;
    }
    case 'bersamaan':
      // All of them start at once, and the step ends when the slowest is done. If one fails, the
      // error goes up right away while the others carry on.
      await Promise.all((langkah.langkah ?? []).map((isi) => jalankanLangkah(isi, ...lari)));
      break;
    case 'picu':
      await picuAksiLain(langkah, ...lari);
  }
}

// ---------------------------------------------------------------- while a sound plays

/** The shortest round of the repeated steps: nothing in them may take any time. */
const PUTARAN_MIN_MS = 50;

async function jalankanSelamaSuara(
  { sound, vol, sekali, ulang }: LangkahDari<'suara.selama'>,
  nilai: NilaiTemplat,
  signal: AbortSignal,
  konteks: KonteksLangkah,
): Promise<void> {
  if (signal.aborted) return;
  const habis = new AbortController();
  // The repeated steps stop with the run or with the sound, whichever ends first. The separate
  // controller ends them without aborting the run itself.
  const selama = AbortSignal.any([signal, habis.signal]);
  const bunyi: LangkahAksi = { t: 'suara', k: 'putar', sound, vol };
  // `finally` also covers a sound that fails, which would otherwise leave the repeats going until
  // the run is stopped.
  const suaraSelesai = jalankanSatuLangkah(bunyi, nilai, signal, konteks).finally(() => habis.abort());
  const dalam = { ...konteks, suaraSelesai };

  async function ulangi(): Promise<void> {
    while (ulang?.length && !selama.aborted) {
      const mulai = performance.now();
      await jalankanDaftarLangkah(ulang, nilai, selama, dalam);
      // A round of 5 ms waits another 45. Without the wait, steps that finish at once could loop
      // without giving timers or input a turn.
      const sisa = PUTARAN_MIN_MS - (performance.now() - mulai);
      if (sisa > 0) await tungguMs(sisa, selama);
    }
  }
  // `sekali` gets the run's own signal, so its steps are finished even if the sound ends before
  // them.
  await Promise.all([suaraSelesai, jalankanDaftarLangkah(sekali, nilai, signal, dalam), ulangi()]);
}

// ---------------------------------------------------------------- another action's steps

function cariAksiPicu(id: string, { item }: KonteksLangkah): AksiKustom | null {
  // The copy kept with the queued item comes first, so later edits do not reach this run.
  // `Object.hasOwn` keeps an id such as `constructor` from finding an inherited member.
  if (item.picuSalin && Object.hasOwn(item.picuSalin, id)) return item.picuSalin[id];
  return ambilKeadaan().docs.aksi?.data?.actions.find((aksi) => adalahRekam(aksi) && aksi.id === id) ?? null;
}

/** Runs the main steps of another action, as it was when the run was queued. */
async function picuAksiLain(
  { aksi: id = '' }: LangkahDari<'alur.picu'>,
  nilai: NilaiTemplat,
  signal: AbortSignal,
  konteks: KonteksLangkah,
): Promise<void> {
  // The chain starts with the run's own action. If A triggers B, it is [A, B], and B can trigger
  // neither of them again.
  const rantai = konteks.picu ?? [konteks.item.actionId];
  const target = cariAksiPicu(id, konteks);
  const tolak = (alasan: string) => tulisLogAksi(`${konteks.action || 'Aksi'}: ${alasan}`, false);
  if (!target) return tolak('aksi yang dipicu sudah tidak ada');
  const nama = `"${target.name || 'Aksi'}"`;
  if (rantai.includes(id)) return tolak(`${nama} tidak dipicu (berputar ke aksi yang sama)`);
  // The chain includes the action it began with, so exactly `RANTAI_PICU_MAKS` triggered actions
  // can be nested.
  if (rantai.length > RANTAI_PICU_MAKS) return tolak(`${nama} tidak dipicu (rantai lebih dari ${RANTAI_PICU_MAKS})`);

  const aksi = bersihkanAksi(target, tanggaLive());
  // Once set, this holds for everything further down: a paid action takes its heaviest branches
  // even when a free run triggers it.
  const pasti = konteks.pasti || cekAksiBerbayar(aksi);
  await jalankanDaftarLangkah(aksi.steps, nilai, signal, { ...konteks, picu: [...rantai, id], pasti });
}

// ---------------------------------------------------------------- repeated input

/** Presses again and again: for a time, or a number of times. A pause does not count towards the time. */
async function jalankanLangkahUlang(langkah: LangkahBerulang, ...lari: Lari): Promise<void> {
  const [, signal, { jeda: sinyal }] = lari;
  const { terus, ulang, jeda } = waktuLangkah(langkah);
  let batas = performance.now() + terus * 1000;
  // A time above 0 takes precedence, and the number of presses is then ignored.
  const lagi = (ke: number) => (terus > 0 ? performance.now() < batas : ke < ulang);

  for (let ke = 0; lagi(ke) && !signal.aborted; ke++) {
    if (ke > 0) {
      await tungguMs(jeda, signal);
      const sejak = performance.now();
      await tungguLanjut(sinyal, signal);
      // The limit moves by the length of the pause: with 2,000 ms paused, a limit at 5,000 becomes
      // 7,000.
      batas += performance.now() - sejak;
      // The gap between presses does count, so the time may have run out during the wait.
      if (signal.aborted || !lagi(ke)) return;
    }
    await jalankanSatuLangkah(langkah, ...lari);
  }
}
