/*
 * Carries calls to the phone host as JSON and settles each promise when the answer with its id
 * arrives. A call waits in `tertunda` until an answer, its time limit or a failed send takes it
 * out, whichever is first. Messages without an id are events and go to the listeners.
 */
import { adalahRekam, keRekam } from '../../../../sv-game/shared/bersih/saring';
import type { HostPonsel } from '../../../host/info-hp';
import { GalatPonsel } from './galat';
import type { HasilPerintah, JembatanPonsel, NamaPerintah } from './kontrak';
import { buatPendengar } from './pendengar';

/** ms until a command counts as unanswered. Some wait for the streamer. */
const BATAS_WAKTU_PONSEL: { bawaan: number } & { [N in NamaPerintah]?: number } = {
  bawaan: 10_000,
  akses: 30_000,
  izin: 120_000,
  periksaApk: 20_000,
  kabarAtur: 120_000,
};

/**
 * The largest signed 32-bit integer; after it the ids start again at 1.
 */
const ID_MAKS = 2 ** 31 - 1;

export type PesanPonsel =
  | { id: number; p: string; d: Record<string, unknown> }
  | { id: number; ok: true; hasil?: unknown }
  | { id: number; ok: false; galat?: string; pesan?: string }
  | { ev: string; d: Record<string, unknown> };

interface Tertunda {
  beres(hasil: unknown): void;
  gagal(galat: GalatPonsel): void;
  timer: ReturnType<typeof setTimeout>;
}

export interface JembatanHost extends JembatanPonsel {
  /** Takes one message of the host. */
  terima(pesan: unknown): void;
  /** How many calls wait for an answer. */
  menunggu(): number;
}

/** The bridge over the page object that the phone app injects: JSON texts there and back, matched by id. */
export function buatJembatanPonsel(host: HostPonsel): JembatanHost {
  const tertunda = new Map<number, Tertunda>();
  const { pada, siarkan } = buatPendengar();
  let nomor = 0;

  // Taking a call out also stops its timer. A late or repeated answer then finds nothing and is
  // ignored, so each call is settled once.
  function ambilTertunda(id: number): Tertunda | undefined {
    const panggilan = tertunda.get(id);
    clearTimeout(panggilan?.timer);
    tertunda.delete(id);
    return panggilan;
  }

  function panggil<N extends NamaPerintah>(perintah: N, data?: unknown): Promise<HasilPerintah<N>> {
    nomor = nomor >= ID_MAKS ? 1 : nomor + 1;
    const id = nomor;
    return new Promise((beres, gagal) => {
      const batalkan = (kode: string) => ambilTertunda(id)?.gagal(new GalatPonsel(kode));
      // The last argument reaches `batalkan` as its code. A command without a limit of its own
      // gets 10 seconds, while `izin` gets 120.
      const timer = setTimeout(batalkan, BATAS_WAKTU_PONSEL[perintah] ?? BATAS_WAKTU_PONSEL.bawaan, 'waktu_habis');
      // Registered before sending, so that even an answer that arrives during `postMessage` finds
      // its call.
      tertunda.set(id, { beres: (hasil) => beres(hasil as HasilPerintah<N>), gagal, timer });
      try {
        host.postMessage(JSON.stringify({ id, p: perintah, d: keRekam(data) } satisfies PesanPonsel));
      } catch {
        batalkan('gagal');
      }
    });
  }

  function terima(masuk: unknown) {
    let pesan = masuk;
    if (typeof masuk === 'string') {
      try {
        pesan = JSON.parse(masuk);
      } catch {
        return;
      }
    }
    if (!adalahRekam(pesan)) return;
    const { id, ev, d, ok, hasil, galat } = pesan;
    if (typeof ev === 'string' && id === undefined) siarkan(ev, keRekam(d));
    if (typeof id !== 'number') return;
    const panggilan = ambilTertunda(id);
    // Success without a result gives an empty object, so callers can read fields from it. Any `ok`
    // other than true is a failure.
    if (ok === true) panggilan?.beres(hasil ?? {});
    else panggilan?.gagal(new GalatPonsel(typeof galat === 'string' && galat ? galat : 'gagal', pesan.pesan));
  }

  // Accepts both a message event with `data` and the bare message itself.
  const dengar = (kejadian: { data?: unknown }) => terima(kejadian?.data ?? kejadian);
  if (host.addEventListener) host.addEventListener('message', dengar);
  else host.onmessage = dengar;

  return { panggil, pada, terima, asli: true, menunggu: () => tertunda.size };
}
