/*
 * Exchanges approvals with the desktop host. Reading asks for the status once, shares that request
 * among callers and adds the reported hashes to the approved sets. Writing gathers new approvals
 * for a moment and sends them together. Without a host, reading gives null and sending does
 * nothing.
 */
import { keDaftar, keRekam } from '../../../sv-game/shared/bersih/saring';
import { ambilHost, type StatusIzin } from '../../host/desktop';
import { disetujui } from './himpunan';
import type { CatatanIzin } from './sidik';

// The desktop host keeps the approvals.

let status: StatusIzin | null = null;
/**
 * Holds the running or finished request, so that callers at the same time lead to one question
 * only.
 */
let permintaan: Promise<StatusIzin | null> | undefined;

/** The last word of the host, if it has spoken. */
export const statusIzinTerakhir = (): StatusIzin | null => status;

const daftarTeks = (nilai: unknown): string[] => keDaftar(nilai).filter((isi) => typeof isi === 'string');

function terimaStatusIzin(masuk: StatusIzin | null): StatusIzin | null {
  // A failed request leaves the last known status in place.
  if (!masuk) return null;
  const { aksi, mentah, migrasi, jendela, hp } = keRekam(masuk);
  status = {
    aksi: daftarTeks(aksi),
    mentah: daftarTeks(mentah),
    migrasi: Boolean(migrasi),
    jendela: keDaftar(jendela),
    hp: keDaftar(hp),
  };
  // Hashes are only added: one that the host no longer lists stays approved until the page is
  // loaded again.
  for (const sidik of status.aksi) disetujui.sidik.add(sidik);
  for (const sidik of status.mentah) disetujui.mentah.add(sidik);
  return status;
}

const tanyaStatus = async (): Promise<StatusIzin | null> =>
  terimaStatusIzin(
    (await ambilHost('izin')
      ?.status()
      .catch(() => null)) ?? null,
  );

/** The approvals that the host keeps: asked for once, and again after a failure. Null without them. */
export async function ambilStatusIzin(): Promise<StatusIzin | null> {
  permintaan ??= tanyaStatus();
  const ini = permintaan;
  const hasil = await ini;
  // While this call waited, bacaUlangStatusIzin may have started a newer request, which must not
  // be thrown away.
  if (!hasil && permintaan === ini) permintaan = undefined;
  return hasil;
}

export function bacaUlangStatusIzin(): Promise<StatusIzin | null> {
  permintaan = undefined;
  return ambilStatusIzin();
}

// ---------------------------------------------------------------- telling the host

const JEDA_LAPOR_MS = 500;

/**
 * Filled when a report is queued, not when it has arrived; a failed call is not repeated from
 * here.
 */
const dilaporkan = new Set<string>();
let kiriman: CatatanIzin[] = [];
let timer: ReturnType<typeof setTimeout> | undefined;

export const belumDilaporkan = ({ sidik }: CatatanIzin): boolean => !dilaporkan.has(sidik);

export const tandaiDilaporkan = ({ sidik }: CatatanIzin): unknown => dilaporkan.add(sidik);

/** Lets the host remember approvals that were made by editing here. */
export function laporkanSetuju(catatan: readonly CatatanIzin[]): void {
  if (!catatan.length) return;
  catatan.forEach(tandaiDilaporkan);
  kiriman.push(...catatan);
  // Each call starts the wait anew: reports at 0 and 300 ms leave together at 800 ms.
  clearTimeout(timer);
  timer = setTimeout(() => {
    // The list is swapped before the call, so later approvals gather in a fresh one.
    const isi = kiriman;
    kiriman = [];
    const [sidik, mentah] = [isi.map((satu) => satu.sidik), isi.map((satu) => satu.mentah)];
    ambilHost('izin')
      ?.catatAksi(sidik, mentah)
      .catch(() => {});
  }, JEDA_LAPOR_MS);
}
