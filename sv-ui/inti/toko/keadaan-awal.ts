/*
 * Builds the record with which the store begins, from this device's saved settings, the address
 * hash and fixed defaults. The store calls it once, while it is being created, so nothing here may
 * read the store: that would start creating it again. Changed shortcuts are written back by the
 * store's own subscriber, under the same keys that are read here.
 */
import { keRekam } from '../../../sv-game/shared/bersih/saring';
import { simpananLokal } from '../dasar/simpanan-lokal';
import { uraiRuteDesktop } from '../rute/halaman-desktop';
import { type KeadaanAplikasi, PINTASAN_BAWAAN, PINTASAN_WL_BAWAAN, type PintasanWl } from './keadaan';
import { temaTersimpan } from './tema';

/**
 * Lays saved shortcuts over the defaults, key by key. A saved { win: 'F6', undo: 5, x: 'F7' }
 * gives win F6, leaves undo at Ctrl+Alt+Z and drops x.
 */
function pintasanWl(): PintasanWl {
  const simpanan = keRekam(simpananLokal.get('hotkeysWl', {}));
  // A copy, because the loop writes into it and the defaults are a shared constant.
  const hasil = { ...PINTASAN_WL_BAWAAN };
  for (const kunci of Object.keys(hasil) as (keyof PintasanWl)[]) {
    const milik = simpanan[kunci];
    // An empty string passes too and replaces the default.
    if (typeof milik === 'string') hasil[kunci] = milik;
  }
  return hasil;
}

/** The record at the start of the page: what this device remembers, and nothing of an account. */
export function keadaanAwal(): KeadaanAplikasi {
  // Read as unknown because storage may hold another shape; anything but an array becomes an empty
  // list below. The entries themselves are not checked.
  const railOrder = simpananLokal.get<unknown>('railOrder', []);
  return {
    route: uraiRuteDesktop(globalThis.location?.hash ?? ''),
    theme: temaTersimpan() ?? 'bara',
    railNama: Boolean(simpananLokal.get('railNama', false)),
    menuKecil: Boolean(simpananLokal.get('menuKecil', false)),
    railUrut: simpananLokal.get<unknown>('railUrut', '') === 'saya' ? 'saya' : 'terakhir',
    railOrder: Array.isArray(railOrder) ? railOrder : [],
    auth: 'checking',
    bootError: '',
    me: null,
    net: { ws: 'off', ping: 0, error: '', fitur: [] },
    session: null,
    akhirSampai: 0,
    perluMasukLagi: false,
    tutupTanya: null,
    live: { on: false, startedAt: 0, game: 'royale' },
    gameBaru: [],
    pengumumanKabar: null,
    starting: false,
    feed: [],
    logLines: [],
    warns: [],
    combo: null,
    round: null,
    overlays: 0,
    jendelaServer: null,
    jendelaGame: null,
    viewers: null,
    cadangan: null,
    lastEnded: null,
    dataVersion: 0,
    royale: null,
    royaleSave: '',
    royaleError: '',
    docs: {},
    aksiLog: [],
    obs: { state: 'mati', scenes: [], current: '', error: '' },
    obsPasang: simpananLokal.get('obsPasang', {}),
    gifts: null,
    look: null,
    papanResetAt: 0,
    targetResetAt: 0,
    topdonasiResetAt: 0,
    rekorCombo: null,
    winlose: null,
    winloseHasil: null,
    winloseHost: '',
    donasi: null,
    lookSave: '',
    simpanTertunda: 0,
    hp: null,
    alat: null,
    cermin: [],
    modeApp: '',
    pc: null,
    izinAksi: null,
    board: null,
    palette: false,
    liveAsk: null,
    mini: false,
    toasts: [],
    sessionRows: null,
    queue: [],
    queuePaused: false,
    serius: null,
    hotkeys: { ...PINTASAN_BAWAAN, ...keRekam(simpananLokal.get('hotkeys', {})) },
    hkOff: false,
    wlHotkeys: pintasanWl(),
    hkRekam: false,
    hkGagal: [],
    onboarded: true,
  };
}
