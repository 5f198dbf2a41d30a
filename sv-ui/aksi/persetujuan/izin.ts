import { adalahRekam, tabelKunci } from '../../../sv-game/shared/bersih/saring';
import { ambilHost, type TargetJendela } from '../../host/desktop';
import { bersihkanAksi } from '../../inti/model-aksi';
import type { LangkahAksi } from '../../inti/model-aksi/langkah';
import { paketAplikasi } from '../../inti/model-aksi/langkah/aplikasi-hp';
import { normalkanJendela } from '../../inti/model-aksi/langkah/tombol';
import { jenisPemicu } from '../../inti/model-aksi/pemicu';
import { ambilKeadaan } from '../../inti/toko';
import type { ItemAntrean } from '../../inti/toko/keadaan';
import { tanggaLive } from '../jalan/game-live';
import { jendelaCermin } from '../penangan/alat';
import { pesanDari } from '../suara/pesan-galat';
import { hitunganTerkini, sedangTunda, terbitkanIzinTunda, tungguAntreanIzin } from './hasil';
import { catatanDiterima, cekSetuju, setujuiCatatan } from './himpunan';
import { ambilStatusIzin, bacaUlangStatusIzin, laporkanSetuju } from './host';
import { adaPerubahanIzin } from './pantau';
import {
  buatCatatanIzin,
  type CatatanIzin,
  jsonKanonik,
  type KonteksSidik,
  kanonikAksi,
  konteksSidik,
  sha256Hex,
  teksIsiLangkah,
} from './sidik';
import { batasTungguIzin, mintaSetujuAksi } from './tanya';

export { mulaiIzin } from './pantau';

// PC and phone steps run only when the streamer has approved them on this PC.

export const teksAksiBelumDisetujui =
  'Ada aksi PC/HP yang berubah dari perangkat lain, server, preset, atau kode bagikan dan belum disetujui di PC ini, jadi langkah PC/HP-nya dilewati. Buka halaman Aksi lalu tekan Periksa & setujui.';
export const teksTitikBerubah =
  'Titik ketuk atau jendela cermin HP berubah saat aksi berjalan, jadi langkah itu dilewati. Aksi berikutnya memakai yang baru.';

/** The host's permission codes, with what the streamer reads when a step runs into one. */
export const TEKS_IZIN_HOST = tabelKunci({
  jendela_belum_diizinkan:
    'Jendela tujuan belum diizinkan menerima tombol & klik dari aksi di PC ini. Tekan Uji pada aksi ini sekali, lalu pilih Izinkan.',
  tombol_sistem_diblokir:
    'Tombol sistem (Win, Alt+F4, Alt+Tab, …, atau pintasan cermin HP seperti Alt+H / Esc di tengah langkah) diblokir untuk jendela ini. Kalau memang dibutuhkan, tekan Uji pada aksi ini lalu izinkan. Ctrl+Alt+Del selalu diblokir.',
  hp_belum_diizinkan_aksi:
    'HP ini belum diizinkan menerima aksi dari PC ini. Tekan Uji pada aksi HP sekali, lalu pilih Izinkan.',
  hp_aplikasi_belum_diizinkan:
    'Aplikasi yang terbuka di HP belum diizinkan menerima aksi dari PC ini, jadi langkah HP dilewati. Buka aplikasinya di HP, tekan Uji pada aksi ini, lalu pilih Izinkan.',
  jendela_tidak_boleh:
    'Jendela itu tidak boleh dikendalikan aksi (aplikasi Sorvani sendiri atau layar keamanan Windows).',
});
const KODE_IZIN_HOST: readonly string[] = Object.keys(TEKS_IZIN_HOST);

// ---------------------------------------------------------------- a running item

interface IzinItem {
  ok: boolean;
  /** Hashes of what its steps do; none where nothing is checked. */
  isi?: ReadonlySet<string>;
}

/**
 * An action that stands on a tier by the tier's index is frozen with the tier of the live game. It is still the stored
 * action, if only that differs.
 */
async function cekTanggaSetara({ actionId, action }: ItemAntrean, konteks: KonteksSidik): Promise<boolean> {
  const tersimpan = konteks.byId.get(actionId);
  if (!adalahRekam(tersimpan) || (tersimpan.scope && tersimpan.scope !== 'global')) return false;
  if (!tersimpan.triggers?.some?.((isi) => adalahRekam(isi) && jenisPemicu(isi) === 'tingkat')) return false;
  const kanonik = (aksi: typeof tersimpan) => jsonKanonik(kanonikAksi(aksi, konteks, true));
  if (kanonik(bersihkanAksi(tersimpan, tanggaLive())) !== kanonik(action)) return false;
  const catatan = await buatCatatanIzin(tersimpan, konteksSidik(ambilKeadaan()));
  return catatan !== null && cekSetuju(catatan);
}

/** Approved in passing: made here, and not among what waits for the streamer. */
function bolehTanpaTanya(catatan: CatatanIzin): boolean {
  if (adaPerubahanIzin() || !hitunganTerkini() || sedangTunda(catatan) || !catatanDiterima(catatan)) return false;
  setujuiCatatan(catatan);
  laporkanSetuju([catatan]);
  return true;
}

async function periksaIzinItem(item: ItemAntrean, tanya: boolean): Promise<IzinItem> {
  if (!ambilHost('izin')) return { ok: true };
  if (!(await ambilStatusIzin())) return { ok: false };
  await tungguAntreanIzin();
  const konteks = { ...konteksSidik(ambilKeadaan()), picu: item.picuSalin };
  const catatan = await buatCatatanIzin(item.action, konteks);
  if (!catatan) return { ok: true, isi: new Set() };
  const isi = new Set(catatan.isi);
  if (cekSetuju(catatan) || (await cekTanggaSetara(item, konteks))) return { ok: true, isi };
  if (!tanya) return { ok: false, isi };
  return { ok: bolehTanpaTanya(catatan) || (await batasTungguIzin(mintaSetujuAksi([catatan]))), isi };
}

/** One check serves all steps of a run. */
const diperiksa = new WeakMap<ItemAntrean, Promise<IzinItem>>();

export type IzinLangkah = { ok: boolean; berubah?: true };

/** Whether a step may run now. `tanya`: the streamer may be asked. */
export async function periksaIzinLangkah(
  langkah: LangkahAksi,
  item: ItemAntrean,
  { tanya = false } = {},
): Promise<IzinLangkah> {
  if ((langkah.t !== 'pc' && langkah.t !== 'hp') || !ambilHost('izin')) return { ok: true };
  const periksa = diperiksa.get(item) ?? periksaIzinItem(item, tanya);
  diperiksa.set(item, periksa);
  const { ok, isi } = await periksa;
  if (!ok || !isi) return { ok };
  // A point or the mirror window may have changed since the check.
  const kini = await sha256Hex(teksIsiLangkah(langkah, konteksSidik(ambilKeadaan())));
  return isi.has(kini) ? { ok: true } : { ok: false, berubah: true };
}

// ---------------------------------------------------------------- permissions of the host

export function kodeIzinGalat(galat: unknown): string {
  const kata = /(?:^|\s)([a-z]+(?:_[a-z\d]+)+)\s*$/i.exec(pesanDari(galat))?.[1] ?? '';
  return KODE_IZIN_HOST.includes(kata) ? kata : '';
}

/** What a step reaches: a window with its keys, or an app on the phone. */
export interface TargetIzin {
  match?: TargetJendela;
  keys?: string[];
  app?: string;
}

export function targetIzinLangkah(langkah: LangkahAksi): TargetIzin {
  if (langkah.t === 'pc') {
    return { match: normalkanJendela(langkah.win), keys: (langkah.k === 'tombol' && langkah.keys) || [] };
  }
  if (langkah.t !== 'hp') return {};
  if (langkah.k === 'tombol') return { match: jendelaCermin(), keys: langkah.keys ?? [] };
  return langkah.k === 'app' || langkah.k === 'relog' ? { app: paketAplikasi(langkah.app) } : {};
}

/** What the host keeps a phone's permission under. */
function kunciIzinHp({ app = '', match: { title = '', exe = '' } = {} }: TargetIzin): string {
  if (!title && !exe) return app;
  return `cermin:${JSON.stringify({ title: title.slice(0, 300), exe: exe.slice(0, 200) })}`;
}

async function mintaKeHost(kode: string, target: TargetIzin): Promise<boolean> {
  const izin = ambilHost('izin');
  if (!izin || !kode || kode === 'jendela_tidak_boleh') return false;
  if (kode.startsWith('hp_')) return (await izin.mintaHp(kunciIzinHp(target))).ok === true;
  return target.match !== undefined && (await izin.mintaJendela(target.match, target.keys ?? [])).ok === true;
}

async function segarkanStatusIzin(): Promise<void> {
  await bacaUlangStatusIzin();
  terbitkanIzinTunda();
}

/** Lets the host ask the streamer for the permission that a failed step lacked. */
export async function mintaIzinHost(galat: unknown, target: TargetIzin): Promise<boolean> {
  const boleh = await batasTungguIzin(mintaKeHost(kodeIzinGalat(galat), target).catch(() => false));
  if (boleh) await segarkanStatusIzin();
  return boleh;
}
