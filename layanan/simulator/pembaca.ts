import type { Context } from 'hono';
import { streamSSE } from 'hono/streaming';
import { keRekam } from '../../sv-game/shared/bersih/saring';
import { acak } from '../kunci';
import type { CatatanSesi, LayananLive } from '../live';

/** So long a page has for passing events on. The live knows those that it did by their ids, and gets the others here. */
const TUNGGU_HALAMAN_MS = 3000;

/** The simulator's way into a live: through the desktop page that reads it, else straight. */
export function buatSaluran(live: LayananLive) {
  /** Other than those of an earlier service, whose log the live may have. */
  const awalan = acak(6);
  let nomor = 0;
  const pembaca = new Set<{ sesi: string; terima(events: unknown[]): void }>();
  return {
    kirim({ id, akun }: CatatanSesi, events: unknown[]) {
      if (events.length === 0) return;
      // Of two pages that read one live, only one may pass its events on.
      const tujuan = [...pembaca].filter(({ sesi }) => sesi === id).at(-1);
      if (!tujuan) return void live.masuk(akun, events);
      const bernomor = events.map((e) => ({ at: Date.now(), msgId: `${awalan}-${++nomor}`, ...keRekam(e) }));
      tujuan.terima(bernomor);
      setTimeout(() => live.berjalan(akun)?.id === id && live.masuk(akun, bernomor), TUNGGU_HALAMAN_MS).unref();
    },
    alirkan: (c: Context, sesi: string) =>
      streamSSE(c, async (aliran) => {
        const ini = { sesi, terima: (events: unknown[]) => void aliran.write(`data: ${JSON.stringify(events)}\n\n`) };
        pembaca.add(ini);
        void aliran.write('retry: 1000\n\n');
        await new Promise<void>((selesai) => aliran.onAbort(selesai));
        pembaca.delete(ini);
      }),
  };
}
