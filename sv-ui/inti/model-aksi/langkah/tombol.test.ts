import { expect, it } from 'vitest';
import { type PencariNama, uraianLangkah } from '../uraian';
import type { LangkahAksi } from './katalog-langkah';
import { kodeTombolObs, labelJendela, normalkanJendela, teksKombinasi, uraiKombinasi } from './tombol';

it.each([
  ['ctrl + shift + k', ['Ctrl', 'Shift'], 'K', 'Ctrl + Shift + K'],
  ['Shift+Ctrl+Shift+F5', ['Ctrl', 'Shift'], 'F5', 'Ctrl + Shift + F5'],
  ['Ctrl++', ['Ctrl'], '+', 'Ctrl + +'],
  ['win+num+', [], 'win+num+', 'win+num+'],
  ['Panah Atas', [], 'Panah atas', '↑'],
  ['arrowup', [], 'Panah atas', '↑'],
  ['numpad7', [], 'Num7', 'Num7'],
  ['constructor', [], 'constructor', 'constructor'],
  ['', [], '', ''],
])('reads the key %j', (teks, mods, key, label) => {
  expect([uraiKombinasi(teks), teksKombinasi(teks)]).toEqual([{ mods, key }, label]);
});

it.each([
  ['num+', 'OBS_KEY_NUMPLUS'],
  ['numpad7', 'OBS_KEY_NUM7'],
  ['num enter', 'OBS_KEY_ENTER'],
  ['f12', 'OBS_KEY_F12'],
  ['F13', null],
  ['Tab', 'OBS_KEY_TAB'],
  ['tab', null],
  ['VolumeUp', null],
])('names the key %j for OBS', (tombol, kode) => {
  expect(kodeTombolObs(tombol)).toBe(kode);
});

it('reads windows of older steps', () => {
  expect(normalkanJendela('Notes (beta) (notepad.exe)')).toEqual({ title: 'Notes (beta)' });
  expect([labelJendela({ title: 'A', exe: 'a.exe' }), labelJendela(undefined)]).toEqual([
    'A · a.exe',
    '(belum dipilih)',
  ]);
});

const cari: PencariNama = { titik: () => 'Tombol serang di pojok kanan bawah', aksi: () => null };

it.each([
  ['hp.ketuk', { point: 'p' }, 'Ketuk Tombol serang di pojok …'],
  ['hp.app', { app: 'com.whatsapp', mode: 'tutup' }, 'Tutup com.whatsapp'],
  ['hp.sabotase', { jenis: 'lain' }, 'Sabotase 8 dtk'],
  ['hp.joy', { ms: 12_340 }, 'Jari hantu 12,3 dtk'],
  ['hp.notif', { judul: ' ' }, 'Notifikasi palsu'],
  ['pc.tombol', { keys: ['Panah atas', 'a'] }, 'Tekan Panah atas, a'],
  ['hp.kombi', { keys: ['Panah atas', 'a'] }, 'Kombinasi ↑ + A'],
  ['obs.media', { source: 'Intro', perintah: 'toString' }, 'Putar ulang Intro'],
  ['alur.acak', {}, 'Pilih acak (0 cabang)'],
  ['alur.picu', { aksi: 'x' }, 'Picu aksi lain'],
  ['hp.shot', {}, 'Screenshot HP'],
  ['hp.baru', {}, 'hp.baru'],
])('describes the step %s %j', (kunci, isi, teks) => {
  const [t, k] = kunci.split('.');
  expect(uraianLangkah({ t, k, ...isi } as LangkahAksi, cari)).toBe(teks);
});
