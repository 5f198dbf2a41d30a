import type { Context } from 'hono';
import { streamSSE } from 'hono/streaming';
import { keRekam } from '../../sv-game/shared/bersih/saring';
import type { CatatanSesi, LayananLive } from '../live';

/** The simulator's way into a live: through the desktop page that reads it, else straight. Never both. */
export function buatSaluran(live: LayananLive) {
  const pembaca = new Set<{ sesi: string; terima(events: unknown[]): void }>();
  return {
    kirim({ id, akun }: CatatanSesi, events: unknown[]) {
      if (events.length === 0) return;
      // Of two pages that read one live, only one may pass its events on.
      const tujuan = [...pembaca].filter(({ sesi }) => sesi === id).at(-1);
      if (tujuan) tujuan.terima(events.map((e) => ({ at: Date.now(), ...keRekam(e) })));
      else live.masuk(akun, events);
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
