/*
 * Turns changes in the store into queued permission work. An update is compared with the data last
 * seen, and a difference leaves a reason, local or server, that waits until the actions are
 * present and the documents they depend on have loaded; then one recount is queued and the reason
 * cleared. Presets take their own path, which marks their steps as coming from outside. The end of
 * a live session also triggers the question to the streamer.
 */
import { adalahRekam, keRekam, type Rekam } from '../../../sv-game/shared/bersih/saring';
import { ambilHost } from '../../host/desktop';
import type { AksiKustom } from '../../inti/model-aksi';
import { ambilKeadaan, pantauKeadaan } from '../../inti/toko';
import type { KeadaanAplikasi, NamaDok, TitikLayar } from '../../inti/toko/keadaan';
import { antreIzin } from './hasil';
import { tandaiDariLuar } from './himpunan';
import { hitungUlangIzin } from './hitung';
import { buatCatatanIzin, konteksSidik, menurutId } from './sidik';
import { tanyaIzinOtomatis } from './tanya';

// Follows the documents that actions come from, and tells edits in this app from changes elsewhere.

const DIPANTAU = ['aksi', 'kontrol', 'tangga', 'preset'] as const satisfies NamaDok[];
const TUNGGU_DOK_MS = 8000;

/**
 * Data is compared by reference, so a document changed in place would go unnoticed.
 */
const dilihat = new Map<NamaDok, unknown>();
let alasan: '' | 'lokal' | 'server' = '';
let timer: ReturnType<typeof setTimeout> | undefined;

/** A document has changed that was not worked out yet. */
export const adaPerubahanIzin = (): boolean => alasan !== '';

function catatPerubahan({ docs }: KeadaanAplikasi): void {
  const berubah = DIPANTAU.filter((nama) => docs[nama]?.data && docs[nama].data !== dilihat.get(nama));
  if (!berubah.length) return;
  // One document loaded for the first time, or not being saved by this app, makes the whole batch
  // count as a server change.
  const lokal = berubah.every((nama) => dilihat.has(nama) && docs[nama]?.state === 'menyimpan');
  for (const nama of berubah) dilihat.set(nama, docs[nama]?.data);
  if (berubah.includes('preset')) antreIzin(() => tandaiPreset(docs.preset?.data));
  // "server" sticks while waiting: a later local edit must not turn an outside change into a local
  // one. A preset alone leaves no reason.
  if (berubah.some((nama) => nama !== 'preset') && alasan !== 'server') alasan = lokal ? 'lokal' : 'server';
}

const sedangDimuat = ({ docs: { kontrol, tangga } }: KeadaanAplikasi): boolean =>
  [kontrol, tangga].some((dok) => dok && !dok.data && dok.state === 'memuat');

/** Runs after every update of the store. `paksa` = the documents have had time enough to load. */
function pantauDokIzin(keadaan: KeadaanAplikasi, paksa = false): void {
  catatPerubahan(keadaan);
  if (!alasan) return;
  if (!keadaan.docs.aksi?.data || (!paksa && sedangDimuat(keadaan))) {
    // The first deadline stands, so frequent updates cannot postpone it. If the actions are still
    // absent when it passes, the reason stays and the next update tries again.
    if (!paksa) timer ??= setTimeout(lanjutTanpaTunggu, TUNGGU_DOK_MS);
    return;
  }
  clearTimeout(timer);
  timer = undefined;
  const ini = alasan;
  // Cleared before queueing, so a change that arrives before the recount runs sets a new reason
  // and gets its own recount.
  alasan = '';
  antreIzin(() => hitungUlangIzin(keadaan, ini));
}

function lanjutTanpaTunggu(): void {
  timer = undefined;
  pantauDokIzin(ambilKeadaan(), true);
}

// ---------------------------------------------------------------- presets

const daftarRekam = (nilai: unknown) => (Array.isArray(nilai) ? nilai : []).filter(adalahRekam);

const keTitik = ({ id, name, x, y }: Rekam): TitikLayar => ({
  id: String(id ?? ''),
  name: String(name ?? ''),
  x: Number(x),
  y: Number(y),
});

/** Actions that come with presets count as changed outside until they are approved. */
async function tandaiPreset(dok: unknown): Promise<void> {
  const kategori = Object.values(keRekam(dok)).map((isi) => (Array.isArray(isi) ? isi : keRekam(isi).list));
  for (const { data } of kategori.flatMap(daftarRekam)) {
    const { actions, aksi, points, titik } = keRekam(data);
    const semua = [actions, keRekam(aksi).actions].flatMap(daftarRekam) as AksiKustom[];
    const semuaTitik = [points, titik].flatMap(daftarRekam).map(keTitik);
    // Points and triggered actions are looked up in the preset itself, not among the streamer's
    // own; the mirror window and tiers still come from the current state.
    const konteks = { ...konteksSidik(ambilKeadaan()), points: menurutId(semuaTitik), byId: menurutId(semua) };
    const catatan = await Promise.all(semua.map((isi) => buatCatatanIzin(isi, konteks)));
    tandaiDariLuar(catatan.flatMap((isi) => isi?.kunci ?? []));
  }
}

// ---------------------------------------------------------------- start

/** Only the desktop app keeps approvals. */
export function mulaiIzin(): void {
  if (!ambilHost('izin')) return;
  pantauKeadaan((keadaan) => pantauDokIzin(keadaan));
  pantauDokIzin(ambilKeadaan());
  let liveOn = false;
  pantauKeadaan(({ live }) => {
    // Only the step from on to off asks; starting while offline does not.
    if (liveOn && !live.on) tanyaIzinOtomatis();
    liveOn = live.on;
  });
}
