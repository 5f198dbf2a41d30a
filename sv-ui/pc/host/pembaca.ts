import type { HostDesktop } from '../../host/desktop';
import type { EventLive, StatusPembacaTt } from '../../inti/toko/keadaan';

/** The simulator waits less long for the page before it gives the live an event itself. */
const TERLAMBAT_MS = 10_000;

/** Reads the simulator's viewers as the desktop app reads TikTok's. */
export function buatPembacaPengganti(): NonNullable<HostDesktop['tiktok']> {
  const pendengar: ((daftar: EventLive[]) => void)[] = [];
  const pemantau: ((status: StatusPembacaTt) => void)[] = [];
  let aliran: EventSource | undefined;
  let giliran = 0;

  function kabari(connected: boolean) {
    for (const dengar of pemantau) dengar({ connected });
  }

  function lepas() {
    aliran?.close();
    aliran = undefined;
    return ++giliran;
  }

  return {
    async start() {
      const ini = lepas();
      // Two accounts may read one channel, so the live's id names the stream. The store must not load before the host.
      const { ambilKeadaan } = await import('../../inti/toko');
      const sesi = ambilKeadaan().session?.id;
      if (ini !== giliran || !sesi) return;
      aliran = new EventSource(`/sim/pembaca/${encodeURIComponent(sesi)}`);
      aliran.onopen = () => kabari(true);
      aliran.onerror = () => kabari(false);
      aliran.onmessage = ({ data }) => {
        // A page that the browser had put to sleep would hand on hours of events that the live has had.
        const daftar = (JSON.parse(data) as EventLive[]).filter(({ at = 0 }) => Date.now() - at < TERLAMBAT_MS);
        for (const dengar of pendengar) dengar(daftar);
      };
    },
    async stop() {
      lepas();
      kabari(false);
    },
    onEvents: (dengar) => void pendengar.push(dengar),
    onStatus: (dengar) => void pemantau.push(dengar),
  };
}
