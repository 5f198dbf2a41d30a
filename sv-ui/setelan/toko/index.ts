import { useEffect } from 'react';
import type { SetelanJoin } from '../../../sv-game/shared/aturan/event';
import { panggilApi, pesanGalat } from '../../inti/api';
import { generasiAkun } from '../../inti/api/token';
import { gabungBerbagi, salinDalam, samaIsi } from '../../inti/dasar/banding';
import { batalkanTunda, tundaSimpan } from '../../inti/dasar/tunda-simpan';
import {
  adalahGameWeb,
  ambilDefinisiGame,
  DEFINISI_GAME,
  type IdGameWeb,
  type SetelanDari,
} from '../../inti/model-game/definisi';
import { selaraskanPanduan } from '../../inti/overlay/panel/isi-panel-aksi';
import { ambilKeadaan, pakaiKeadaan, tampilkanToast, ubahKeadaan } from '../../inti/toko';
import type { KeadaanAplikasi, KeadaanSetelanGame } from '../../inti/toko/keadaan';
import { selesaiTersimpan, tanganiBelumTersimpan } from '../../inti/toko/simpan-ulang';

// The settings document of each web game: loaded once, edited in the store, saved shortly after the last edit.
// Every call names its game, so that a field that commits late cannot reach the page that has opened meanwhile.

const JEDA_SIMPAN_MS = 400;
const KOSONG: KeadaanSetelanGame<never> = Object.freeze({ data: null, simpan: '', error: '' });

/** What is under way for one game of one account. */
interface Kerja {
  readonly id: IdGameWeb;
  readonly akun: number;
  /** Counts the edits: a reply holds only for the count at which it was asked for. */
  ubahan: number;
  muat?: Promise<unknown>;
  /** `versiSetelan` when the document was last asked for. */
  versi?: number;
  jeda?: ReturnType<typeof setTimeout>;
  /** "lagi": another save has fallen due while this one is on its way. */
  kirim: 'diam' | 'jalan' | 'lagi';
}

const daftarKerja = new Map<IdGameWeb, Kerja>();

const masihBerlaku = ({ akun }: Kerja): boolean => akun === generasiAkun();

function ambilKerja(id: IdGameWeb): Kerja {
  const lama = daftarKerja.get(id);
  if (lama && masihBerlaku(lama)) return lama;
  const baru: Kerja = { id, akun: generasiAkun(), ubahan: 0, kirim: 'diam' };
  daftarKerja.set(id, baru);
  return baru;
}

/** Changes when another device may have saved settings: it did, or the socket was away. */
export const versiSetelan = ({ dataVersion, setelanVersion }: KeadaanAplikasi = ambilKeadaan()): number =>
  dataVersion + setelanVersion;

const jalur = (id: string) => `/v1/games/${id}/settings`;

export const ambilSetelanGame = <Id extends string>(id: Id, keadaan: KeadaanAplikasi = ambilKeadaan()) =>
  ((adalahGameWeb(id) && keadaan[id as IdGameWeb]) || KOSONG) as KeadaanSetelanGame<SetelanDari<Id>>;

function tambal(id: IdGameWeb, isi: Partial<KeadaanSetelanGame>): void {
  ubahKeadaan({ [id]: { ...ambilSetelanGame(id), ...isi } });
}

/** Cleaned; the parts that did not change stay the same objects. */
const bersihkan = (id: IdGameWeb, dokumen: unknown) =>
  gabungBerbagi(ambilSetelanGame(id).data, DEFINISI_GAME[id].clean(dokumen));

function terima(id: IdGameWeb, dokumen: unknown, isi?: Partial<KeadaanSetelanGame>): void {
  tambal(id, { data: bersihkan(id, dokumen), error: '', ...isi });
  if (id === 'tanjakan') selaraskanPanduan();
}

async function muat(kerja: Kerja): Promise<void> {
  const { id, ubahan } = kerja;
  const adaYangBelumTersimpan =
    kerja.jeda !== undefined || kerja.kirim !== 'diam' || ambilSetelanGame(id).simpan === 'gagal';
  kerja.versi = versiSetelan();
  try {
    const { settings } = await panggilApi(jalur(id));
    // The service's copy is older than an edit that it has not taken yet.
    if (masihBerlaku(kerja) && ubahan === kerja.ubahan && !adaYangBelumTersimpan) terima(id, settings);
  } catch (galat) {
    if (masihBerlaku(kerja)) tambal(id, { error: pesanGalat(galat) });
    throw galat;
  } finally {
    kerja.muat = undefined;
  }
}

/** The game's document, from the service unless it is there already; null when that fails or the game has none. */
export async function muatSetelanGame<Id extends string>(id: Id, paksa = false): Promise<SetelanDari<Id> | null> {
  const dokumen = () => ambilSetelanGame<Id>(id).data;
  if (!adalahGameWeb(id) || (!paksa && dokumen())) return dokumen();
  const kerja = ambilKerja(id);
  kerja.muat ??= muat(kerja);
  return kerja.muat.then(dokumen, () => null);
}

/** One save at a time: of two that travel together the older could arrive last. */
async function simpan(kerja: Kerja): Promise<void> {
  const { id, ubahan } = kerja;
  const settings = ambilSetelanGame(id).data;
  if (!masihBerlaku(kerja) || !settings) return;
  kerja.kirim = 'jalan';
  try {
    const jawaban = await panggilApi(jalur(id), { method: 'PUT', body: { settings } });
    if (!masihBerlaku(kerja)) return;
    selesaiTersimpan(jalur(id));
    if (ubahan === kerja.ubahan) terima(id, jawaban.settings ?? settings, { simpan: 'tersimpan' });
  } catch (galat) {
    if (!masihBerlaku(kerja)) return;
    tambal(id, { simpan: 'gagal', error: pesanGalat(galat) });
    tanganiBelumTersimpan(jalur(id), `Setelan ${DEFINISI_GAME[id].nama} gagal disimpan`, galat, () => {
      // A newer edit has a save of its own.
      if (kerja.kirim === 'diam' && kerja.jeda === undefined) void simpan(kerja);
    });
  }
  const lagi = (kerja.kirim as Kerja['kirim']) === 'lagi';
  kerja.kirim = 'diam';
  if (lagi && kerja.jeda === undefined) await simpan(kerja);
}

function jadwalkanSimpan(kerja: Kerja): void {
  batalkanTunda(kerja.jeda);
  kerja.jeda = tundaSimpan(() => {
    kerja.jeda = undefined;
    if (kerja.kirim === 'diam') void simpan(kerja);
    else kerja.kirim = 'lagi';
  }, JEDA_SIMPAN_MS);
}

/** The edit gets a copy of its own and returns the new document. It is dropped while none is loaded. */
export function ubahSetelanGame<Id extends string>(
  ubah: (dokumen: SetelanDari<NoInfer<Id>>) => SetelanDari<NoInfer<Id>>,
  id: Id,
): void {
  const { data } = ambilSetelanGame(id);
  if (!data || !adalahGameWeb(id)) return;
  const baru = bersihkan(id, ubah(salinDalam(data)) ?? data);
  const kerja = ambilKerja(id);
  kerja.ubahan++;
  tambal(id, { data: baru, simpan: 'menyimpan' });
  jadwalkanSimpan(kerja);
}

export const ubahAturan = <Id extends string>(isi: Partial<SetelanDari<NoInfer<Id>>['aturan']>, id: Id): void =>
  ubahSetelanGame<string>((dokumen) => ({ ...dokumen, aturan: { ...dokumen.aturan, ...isi } }), id);

/** The edit changes the join block in place. */
export const ubahJoin = (ubah: (join: SetelanJoin) => void, id: string): void =>
  ubahSetelanGame((dokumen) => {
    ubah(dokumen.join);
    return dokumen;
  }, id);

/** Forgets why the game's document is missing, so that the screen that opens now asks for it again. */
function lupakanGagalMuat(id: string): void {
  const { data, error } = ambilSetelanGame(id);
  if (!data && error && adalahGameWeb(id)) tambal(id, { error: '' });
}

/** Every save sends the whole document, and one that is out of date would undo what another device has changed. */
export async function segarkanSetelanGame(id: string): Promise<void> {
  if (!adalahGameWeb(id) || !ambilSetelanGame(id).data || ambilKerja(id).versi === versiSetelan()) return;
  await muatSetelanGame(id, true);
  await segarkanSetelanGame(id);
}

/** The game's entry for a screen. Loads it when it is missing; after a failure the next screen that opens does. */
export function pakaiSetelanGame<Id extends string>(id: Id): KeadaanSetelanGame<SetelanDari<Id>> {
  const entri = pakaiKeadaan((keadaan) => ambilSetelanGame(id, keadaan));
  const perluMuat = !entri.data && !entri.error;
  const versi = pakaiKeadaan(versiSetelan);
  useEffect(() => lupakanGagalMuat(id), [id]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new version is what it waits for.
  useEffect(() => void segarkanSetelanGame(id), [id, versi]);
  useEffect(() => {
    if (perluMuat) void muatSetelanGame(id);
  }, [id, perluMuat]);
  return entri;
}

// ---------------------------------------------------------------- defaults

type Banding = { readonly events: unknown; readonly aturan: object };

/** Choosing a view or a version changes no rule. The overlay belongs to the version, so the two stay together. */
const KUNCI_TAMPILAN = ['tampilan', 'tampilanPilih', 'versi', 'versiPilih'];

const saringAturan = (aturan: object, tampilan: boolean) =>
  Object.fromEntries(Object.entries(aturan).filter(([kunci]) => KUNCI_TAMPILAN.includes(kunci) === tampilan));

const yangDibanding = ({ events, aturan }: Banding) => [events, saringAturan(aturan, false)];

/** Gift rules and rules are still the game's own; the join block does not count. */
export function samaDenganBawaan(dokumen: Banding | null | undefined, id: string): boolean {
  const bawaan = ambilDefinisiGame(id)?.setelanBawaan();
  return Boolean(dokumen && bawaan && samaIsi(yangDibanding(dokumen), yangDibanding(bawaan)));
}

/** Back to the game's own settings, but for the overlay, the board and the chosen view. */
export function kembalikanBawaan(id: string): void {
  const bawaan = ambilDefinisiGame(id)?.setelanBawaan();
  if (!bawaan || !ambilSetelanGame(id).data) return;
  ubahSetelanGame(
    ({ overlay, papan = bawaan.papan, aturan }) => ({
      ...bawaan,
      overlay,
      papan,
      aturan: { ...bawaan.aturan, ...saringAturan(aturan, true) },
    }),
    id,
  );
  tampilkanToast('Aksi & event dan aturan main kembali ke bawaan Sorvani.');
}
