/*
 * Runs the approval of actions from end to end against a simulated host: first which actions are
 * approved or held, then what a run does with its steps. The helper buka starts a world whose
 * actions have been taken over. Tests then change the actions document as if here or elsewhere,
 * and look at the waiting list, the phone calls and the log. The document's state tells the two
 * kinds of change apart: 'menyimpan' stands for an edit here, 'siap' for one from outside.
 */
import { describe, expect, it } from 'vitest';
import { bukaDuniaAksi, maju, pakaiWaktuUji, sampai } from '../../../uji/dunia-aksi';
import type { StatusIzin } from '../../host/desktop';
import type { AksiKustom, LangkahAksi } from '../../inti/model-aksi';
import type { DokAksi } from '../../inti/toko/keadaan';

pakaiWaktuUji();

const TEKS_BELUM = 'langkah HP dilewati: aksi berubah dari luar PC ini dan belum disetujui di PC ini';
/**
 * This step names its point by id and holds no place itself, so moving the point changes what it
 * does without touching the step.
 */
const ketuk: LangkahAksi = { id: 'k', t: 'hp', k: 'ketuk', point: 'p' };
const titik = (x: number) => [{ id: 'p', name: 'Tombol', x, y: 5 }];

type Isi = NonNullable<Parameters<typeof bukaDuniaAksi>[0]>;

/** A host that takes over the actions that exist at the start, as it does once on every PC. */
async function buka({ aksi = [{ id: 'a', steps: [ketuk] }], host, ...isi }: Isi = {}) {
  // migrasi starts as false, which makes the first computation hand its actions to the host.
  const status: StatusIzin = { aksi: [], mentah: [], migrasi: false, jendela: [], hp: [] };
  const dunia = await bukaDuniaAksi({
    aksi,
    points: titik(1),
    tanpa: ['tts'],
    host: {
      'izin.status': () => status,
      'izin.migrasi': (sidik: string[], mentah: string[]) => {
        // The status is read again after the migration, so the fake host has to remember what it
        // was given.
        Object.assign(status, { aksi: sidik, mentah, migrasi: true });
        return { ok: true };
      },
      ...host,
    },
    ...isi,
  });
  const { ambilKeadaan, ubahKeadaan, panggilan } = dunia;
  const tunda = () => Object.keys(ambilKeadaan().izinAksi!.tunda);
  // The first published result shows that the takeover is finished; before it, tunda would have
  // nothing to read.
  await sampai(() => ambilKeadaan().izinAksi !== null);

  /** Changes the actions document, here or on another device, and waits until that was looked at. */
  async function ubah(state: 'menyimpan' | 'siap', isiBaru: (data: DokAksi) => Partial<DokAksi>) {
    const sebelum = ambilKeadaan().izinAksi;
    ubahKeadaan(({ docs }) => {
      const data = docs.aksi!.data!;
      return { docs: { ...docs, aksi: { state, data: { ...data, ...isiBaru(data) } } } };
    });
    // Each computation publishes a new object, even with equal contents, so comparing identity
    // shows that the change was looked at.
    await sampai(() => ambilKeadaan().izinAksi !== sebelum);
  }
  const ubahLangkah = (state: 'menyimpan' | 'siap', steps: LangkahAksi[]) =>
    ubah(state, ({ actions }) => ({ actions: actions.map((satu) => ({ ...satu, steps })) }));

  /** Runs the action for a viewer; the phone calls that it led to. */
  async function jalankan(id = 'a', opsi = {}) {
    // Remembering both lengths keeps calls and log lines of earlier runs out of the result.
    const dari = panggilan.length;
    const log = dunia.log().length;
    dunia.bayar(id, opsi);
    await sampai(() => dunia.log().length > log);
    await sampai(() => !ambilKeadaan().queue.length);
    return panggilan.slice(dari).flatMap(({ apa, isi: argumen }) => (apa.startsWith('hp.') ? [[apa, ...argumen]] : []));
  }
  return { ...dunia, tunda, ubah, ubahLangkah, jalankan, status };
}

describe('which actions are approved', () => {
  it('takes over what exists, with the windows and apps that it uses', async () => {
    const { jalankan, panggilanHost, tunda } = await buka({
      aksi: [
        { id: 'a', steps: [ketuk] },
        {
          id: 'b',
          steps: [
            { t: 'hp', k: 'relog', app: 'Pou' },
            { t: 'pc', k: 'fokus', win: { title: 'Catur', exe: 'catur.exe' } },
          ],
        },
        { id: 'tanpa', steps: [{ t: 'umum', k: 'tunggu' }] },
      ],
      kontrol: { pengaman: { hpApps: ['com.roblox.client'] } },
    });
    const [, sidik, , lingkup] = panggilanHost().find(([apa]) => apa === 'izin.migrasi')!;
    // Three actions exist, but the one that just waits touches neither PC nor phone and needs no
    // approval.
    expect(sidik).toHaveLength(2);
    // The app list joins the app named in a step, given by its package, with the apps that the
    // account's phone safety allows.
    expect(lingkup).toEqual({
      jendela: [{ title: 'Catur', exe: 'catur.exe' }],
      apps: ['me.pou.app', 'com.roblox.client'],
      hp: true,
    });
    expect(tunda()).toEqual([]);
    expect(await jalankan()).toEqual([['hp.tap', 1, 5, 0]]);
  });

  it('keeps an action that was edited here, and holds one that was changed elsewhere', async () => {
    const { jalankan, log, tunda, ubah, ubahLangkah } = await buka();
    await ubahLangkah('menyimpan', [ketuk, { t: 'hp', k: 'nav', nav: 'kembali' }]);
    expect(tunda()).toEqual([]);
    // Moving a point here is a local edit too, so the action stays approved and the tap goes to x
    // = 2.
    await ubah('menyimpan', () => ({ points: titik(2) }));
    expect(tunda()).toEqual([]);
    expect(await jalankan()).toEqual([
      ['hp.tap', 2, 5, 0],
      ['hp.nav', 'kembali'],
    ]);

    await ubahLangkah('siap', [{ ...ketuk, tahan: 900 }]);
    // The longer hold came with state 'siap', so the changed step is foreign and the whole action
    // waits.
    expect(tunda()).toEqual(['a']);
    expect(await jalankan()).toEqual([]);
    // The phone step is skipped with a reason, yet the run itself still ends with its usual log
    // line.
    expect(log().slice(-2)).toEqual([`a: ${TEKS_BELUM}`, 'a · Budi']);
    // Editing around the foreign step doesn't approve it.
    await ubahLangkah('menyimpan', [
      { ...ketuk, tahan: 900 },
      { t: 'umum', k: 'tunggu' },
    ]);
    // Two rules hold it back: the action was already waiting before this edit, and it still
    // contains the marked step.
    expect(tunda()).toEqual(['a']);
  });

  it('holds the copy that a game got of a changed action', async () => {
    const { tunda, ubah } = await buka();
    const asing: AksiKustom = { id: 'b', on: true, steps: [{ t: 'hp', k: 'shot' }] };
    await ubah('siap', ({ actions }) => ({ actions: [...actions, asing] }));
    // The copy is added as a local edit and would be approved as a new action. Its id starts with
    // 'b-' and its step equals the held one, so the mark passes over to it.
    const salinan = { ...asing, id: 'b-tanjakan', from: 'b', scope: 'tanjakan' };
    await ubah('menyimpan', ({ actions }) => ({ actions: [...actions, salinan] }));
    expect(tunda()).toEqual(['b', 'b-tanjakan']);
  });
});

describe('a run', () => {
  it('skips a step whose point was moved after it was queued; the next run goes to the new place', async () => {
    const { jalankan, log, ubah } = await buka({
      aksi: [{ id: 'a', steps: [{ t: 'hp', k: 'nav' }, { t: 'umum', k: 'tunggu', sec: 2 }, ketuk] }],
    });
    const berjalan = jalankan();
    // Half a second is enough for the first step, while the wait of 2 s still keeps the tap from
    // being reached.
    await maju(500);
    await ubah('menyimpan', () => ({ points: titik(9) }));
    // The tap is dropped and goes neither to the old place nor to the new one, since the point
    // changed under a running action.
    expect(await berjalan).toEqual([['hp.nav', 'beranda']]);
    expect(log()).toContain('a: langkah HP dilewati: titik / jendela cermin berubah saat aksi berjalan');
    // The move was a local edit, so the action is still approved and a fresh run uses x = 9.
    expect(await jalankan()).toEqual([
      ['hp.nav', 'beranda'],
      ['hp.tap', 9, 5, 0],
    ]);
  });

  it('asks the streamer who started it, but waits only 15 s in a live', async () => {
    const jawab: ((isi: { ok: boolean }) => void)[] = [];
    // The question stays open until the test calls the stored function, which lets it answer after
    // the run has given up.
    const { jalankan, log, ubahLangkah } = await buka({
      host: { 'izin.setujuiAksi': () => new Promise((isi) => jawab.push(isi)) },
    });
    await ubahLangkah('siap', [{ t: 'hp', k: 'shot' }]);
    const host = { force: true, host: true };
    const mulai = Date.now();
    expect(await jalankan('a', host)).toEqual([]);
    // The run finishes without an answer: it skips the step and writes the same reason as for a
    // viewer's run.
    expect(Date.now() - mulai).toBeGreaterThanOrEqual(15_000);
    expect(log()).toContain(`a: ${TEKS_BELUM}`);

    // Late, but the answer counts.
    jawab[0]({ ok: true });
    await maju();
    // This run has no host option, so the late approval holds for viewers as well.
    expect(await jalankan()).toEqual([['hp.screenshot']]);
  });

  it('asks for a permission that the host misses, once', async () => {
    // One switch for both sides: it decides whether the tap is let through and what the question
    // is answered with.
    let boleh = false;
    const tap = () => {
      if (!boleh) throw new Error('Error: hp_belum_diizinkan_aksi');
    };
    const { jalankan, log, panggilanHost } = await buka({
      aksi: [{ id: 'a', steps: [ketuk, ketuk] }],
      host: { 'hp.tap': tap, 'izin.mintaHp': () => ({ ok: boleh }) },
    });
    const host = { force: true, host: true };
    await jalankan('a', host);
    const diminta = () => panggilanHost().filter(([apa]) => apa === 'izin.mintaHp');
    // Both steps fail for the same missing permission, but the streamer is asked a single time.
    expect(diminta()).toEqual([['izin.mintaHp', '']]);
    const teks = /^a: langkah HP gagal: HP ini belum diizinkan menerima aksi dari PC ini\./;
    // Each of the two failed steps still gets its own log line.
    expect(log().filter((baris) => teks.test(baris))).toHaveLength(2);
    boleh = true;
    // Once the phone is allowed, the same action sends both taps.
    expect(await jalankan('a', host)).toHaveLength(2);
  });
});
