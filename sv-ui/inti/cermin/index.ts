import { keRekam } from '../../../sv-game/shared/bersih/saring';
import { ambilHost } from '../../host/desktop';
import { simpananLokal } from '../dasar/simpanan-lokal';
import { ambilKeadaan, ubahKeadaan } from '../toko';
import type { KeadaanAplikasi, SesiLive } from '../toko/keadaan';
import { ambilTataCermin } from './tata-cermin';

export * from './tata-cermin';

// The phone's screen in windows on the PC, for games that are played on the phone.

export interface SetelanCermin {
  /** Opens the windows when such a live starts. */
  otomatis: boolean;
  /** Keeps them open while a live runs. */
  jaga: boolean;
}

const ambilSetelanCermin = (): SetelanCermin => ({
  otomatis: true,
  jaga: true,
  ...keRekam(simpananLokal.get<unknown>('cermin', null)),
});

let dipantau = false;

/** From the first call on, the store has the host's word on windows and tools. */
async function pantauCermin(): Promise<void> {
  const [cermin, alat] = [ambilHost('cermin'), ambilHost('alat')];
  if (dipantau || !cermin || !alat) return;
  dipantau = true;
  const aturCermin = (daftar: unknown) =>
    ubahKeadaan({ cermin: Array.isArray(daftar) ? (daftar as KeadaanAplikasi['cermin']) : [] });
  const aturAlat = (status: unknown) => ubahKeadaan({ alat: keRekam(status) });

  cermin.onStatus(aturCermin);
  cermin.status().then(aturCermin, () => {});
  alat.onProgress((sibuk) => ubahKeadaan((keadaan) => ({ alat: { ...keadaan.alat, sibuk } })));
  await alat.status().then(aturAlat, () => {});
  await alat.cek(false).then(aturAlat, () => {});
}

/** Opens the windows of the layout that are not open yet. Every one is tried before the first failure is passed on. */
export async function bukaCerminKurang(): Promise<void> {
  const host = ambilHost('cermin');
  if (!host) return;
  const { cermin, session } = ambilKeadaan();
  const jaga = session !== null && ambilSetelanCermin().jaga;
  let galat: unknown;
  for (const jendela of ambilTataCermin().jendela) {
    if (cermin.some(({ id }) => id === jendela.id)) continue;
    await host.buka(jendela, jaga).catch((baru) => {
      galat ??= baru;
    });
  }
  if (galat) throw galat;
}

let sesiTerakhir = '';

/** Follows the live: the host guards the windows while one runs, and a game on the phone opens them. */
export async function periksaCerminSesi(sesi: SesiLive | null): Promise<void> {
  pantauCermin();
  const host = ambilHost('cermin');
  const id = sesi?.id ?? '';
  if (!host || id === sesiTerakhir) return;
  sesiTerakhir = id;
  const { otomatis, jaga } = ambilSetelanCermin();
  host.jaga(Boolean(sesi) && jaga).catch(() => {});
  if (!otomatis || sesi?.gameCode !== 'luar') return;
  try {
    const { devices = [], active } = (await ambilHost('hp')?.status()) ?? {};
    if (devices.some(({ serial, state }) => serial === active && state === 'device')) await bukaCerminKurang();
  } catch {}
}
