import { adalahRekam, tabelKunci } from '../../../../sv-game/shared/bersih/saring';
import type { TargetJendela } from '../../../host/desktop';

// Keys, windows and OBS commands as steps store them. The canonical key names are those that the desktop host takes.

/** A spelling in lower case and without white space. */
const ALIAS_TOMBOL = tabelKunci({
  esc: 'Escape',
  escape: 'Escape',
  space: 'Spasi',
  spacebar: 'Spasi',
  spasi: 'Spasi',
  del: 'Delete',
  delete: 'Delete',
  ins: 'Insert',
  insert: 'Insert',
  pgup: 'PageUp',
  pageup: 'PageUp',
  pgdn: 'PageDown',
  pagedown: 'PageDown',
  up: 'Panah atas',
  arrowup: 'Panah atas',
  down: 'Panah bawah',
  arrowdown: 'Panah bawah',
  left: 'Panah kiri',
  arrowleft: 'Panah kiri',
  right: 'Panah kanan',
  arrowright: 'Panah kanan',
  caps: 'CapsLock',
  capslock: 'CapsLock',
  return: 'Enter',
  control: 'Ctrl',
  ctrl: 'Ctrl',
  alt: 'Alt',
  shift: 'Shift',
  win: 'Win',
  meta: 'Win',
  volumeup: 'VolumeUp',
  volumedown: 'VolumeDown',
  power: 'Power',
  mute: 'Mute',
});

const MODIFIER_TOMBOL: readonly string[] = ['Ctrl', 'Alt', 'Shift'];
const SEMUA_MODIFIER = [...MODIFIER_TOMBOL, 'Win'];

const NAMA_TAMPIL_TOMBOL = tabelKunci({
  'Panah atas': '↑',
  'Panah bawah': '↓',
  'Panah kiri': '←',
  'Panah kanan': '→',
  VolumeUp: 'Volume +',
  VolumeDown: 'Volume −',
  Power: 'Power',
  Mute: 'Bisu',
  Escape: 'Esc',
  Delete: 'Del',
  Insert: 'Ins',
  PageUp: 'PgUp',
  PageDown: 'PgDn',
  CapsLock: 'Caps',
  NumLock: 'Num Lock',
  NumEnter: 'Num Enter',
  NumpadAdd: 'Num +',
});

const namaTampilTombol = (nama: string): string => NAMA_TAMPIL_TOMBOL[nama] ?? nama;

const NUMPAD = /^num(?:pad)?([0-9]|[-*/.]|enter|lock)$/;

/** The key name that the host knows; "" for an empty text, and unknown names as they were typed. */
function normalkanNamaTombol(teks: string): string {
  const nama = teks.trim();
  const rapat = nama.toLowerCase().replace(/\s/g, '');
  const alias = ALIAS_TOMBOL[rapat];
  if (alias) return alias;
  const panah = /^panah(atas|bawah|kiri|kanan)$/.exec(rapat);
  if (panah) return `Panah ${panah[1]}`;
  if (/^f([1-9]|1[0-2])$/.test(rapat)) return rapat.toUpperCase();
  if (['numpadadd', 'num+', 'numpad+'].includes(rapat)) return 'NumpadAdd';
  const numpad = NUMPAD.exec(rapat)?.[1];
  if (numpad) return `Num${numpad.length > 1 ? numpad[0].toUpperCase() + numpad.slice(1) : numpad}`;
  return nama.length === 1 ? nama.toUpperCase() : nama;
}

export interface Kombinasi {
  mods: string[];
  key: string;
}

/** "Ctrl+Shift+K" in its parts. */
export function uraiKombinasi(teks: string): Kombinasi {
  const isi = teks.trim();
  // The last key may itself be "+".
  const [, depan, akhir] = /^((?:[^+]+\+)*)([^+]+|\+)$/.exec(isi) ?? ['', '', isi];
  const disebut = new Set(depan.split('+').map(normalkanNamaTombol));
  return { mods: SEMUA_MODIFIER.filter((nama) => disebut.has(nama)), key: normalkanNamaTombol(akhir) };
}

export function teksKombinasi(teks: string): string {
  const { mods, key } = uraiKombinasi(teks);
  return [...mods, namaTampilTombol(key)].filter(Boolean).join(' + ');
}

// ---------------------------------------------------------------- OBS

const KODE_OBS = tabelKunci({
  Spasi: 'SPACE',
  Enter: 'RETURN',
  Escape: 'ESCAPE',
  Tab: 'TAB',
  Backspace: 'BACKSPACE',
  Delete: 'DELETE',
  Insert: 'INSERT',
  Home: 'HOME',
  End: 'END',
  PageUp: 'PAGEUP',
  PageDown: 'PAGEDOWN',
  'Panah atas': 'UP',
  'Panah bawah': 'DOWN',
  'Panah kiri': 'LEFT',
  'Panah kanan': 'RIGHT',
  CapsLock: 'CAPSLOCK',
  NumLock: 'NUMLOCK',
  '-': 'MINUS',
  '=': 'EQUAL',
  '[': 'BRACKETLEFT',
  ']': 'BRACKETRIGHT',
  '\\': 'BACKSLASH',
  ';': 'SEMICOLON',
  "'": 'APOSTROPHE',
  '`': 'QUOTELEFT',
  ',': 'COMMA',
  '.': 'PERIOD',
  '/': 'SLASH',
  NumpadAdd: 'NUMPLUS',
  'Num-': 'NUMMINUS',
  'Num*': 'NUMASTERISK',
  'Num/': 'NUMSLASH',
  'Num.': 'NUMPERIOD',
  NumEnter: 'ENTER',
});

/** The key as OBS names it; null for a key that OBS doesn't take. */
export function kodeTombolObs(tombol: string): string | null {
  const nama = normalkanNamaTombol(tombol);
  const kode = /^([A-Z0-9]|F([1-9]|1[0-2])|Num\d)$/.test(nama) ? nama.toUpperCase() : KODE_OBS[nama];
  return kode ? `OBS_KEY_${kode}` : null;
}

/** OBS hotkeys that a step may send, with their labels. */
export const PERINTAH_OBS = tabelKunci({
  'OBSBasic.StartRecording': 'Mulai rekam',
  'OBSBasic.StopRecording': 'Berhenti rekam',
  'OBSBasic.PauseRecording': 'Jeda rekaman',
  'OBSBasic.UnpauseRecording': 'Lanjutkan rekaman',
  'OBSBasic.StartReplayBuffer': 'Nyalakan replay',
  'ReplayBuffer.Save': 'Simpan replay',
  'OBSBasic.Screenshot': 'Tangkapan layar OBS',
  'OBSBasic.StartVirtualCam': 'Nyalakan kamera virtual',
  'OBSBasic.StopVirtualCam': 'Matikan kamera virtual',
});

const mediaObs = (label: string, aksi: string) => ({ label, aksi: `OBS_WEBSOCKET_MEDIA_INPUT_ACTION_${aksi}` });

/** What a step may do with an OBS media source; the first is the default. */
export const AKSI_MEDIA_OBS = tabelKunci({
  ulang: mediaObs('Putar ulang', 'RESTART'),
  putar: mediaObs('Putar', 'PLAY'),
  jeda: mediaObs('Jeda', 'PAUSE'),
  henti: mediaObs('Hentikan', 'STOP'),
});

// ---------------------------------------------------------------- windows

/** A stored window; older steps kept a title with the program's name in brackets behind it. */
export const normalkanJendela = (nilai: unknown): TargetJendela =>
  adalahRekam(nilai)
    ? nilai
    : {
        title: String(nilai ?? '')
          .replace(/\([^()]*\)\s*$/, '')
          .trimEnd(),
      };

export function targetJendela(nilai: unknown): { title: string; exe: string } {
  const { title, exe } = normalkanJendela(nilai);
  return { title: String(title ?? ''), exe: String(exe ?? '') };
}

export function labelJendela(nilai: unknown): string {
  const { title, exe } = targetJendela(nilai);
  return [title, exe].filter(Boolean).join(' · ') || '(belum dipilih)';
}
