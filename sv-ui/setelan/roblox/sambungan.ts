import { useEffect } from 'react';
import { panggilApi } from '../../inti/api';
import { ubahKeadaan } from '../../inti/toko';
import type { KeadaanAplikasi } from '../../inti/toko/keadaan';

const JALUR = '/v1/roblox/sambung';
const JEDA_SAMBUNGAN_MS = 4000;

let ditanya = 0;
/** The newest question whose answer is in the store, or is no longer wanted. */
let terjawab = 0;

/** Without an answer the last known list stays. */
async function muatSambungan(): Promise<void> {
  const ini = ++ditanya;
  const jawaban = await panggilApi<'serverRoblox'>(JALUR).catch(() => null);
  if (!jawaban || ini <= terjawab) return;
  terjawab = ini;
  ubahKeadaan({ robloxSambung: Array.isArray(jawaban.server) ? jawaban.server : [] });
}

/** Links the server whose screen shows the code. Resolves whether a live already runs on it. */
export async function sambungkanRoblox(kode: string): Promise<boolean> {
  const { live } = await panggilApi<'sambungRoblox'>(JALUR, { method: 'POST', body: { kode } });
  await muatSambungan();
  return live === true;
}

let peminat = 0;
let timer: ReturnType<typeof setInterval> | undefined;

/** Asks which Roblox servers are linked to the account, at once and every 4 s. All callers that show share one timer. */
export function pakaiSambunganRoblox(aktif = true): void {
  useEffect(() => {
    if (!aktif) return;
    if (peminat++ === 0) {
      void muatSambungan();
      timer = setInterval(muatSambungan, JEDA_SAMBUNGAN_MS);
    }
    return () => {
      if (--peminat > 0) return;
      clearInterval(timer);
      terjawab = ditanya;
    };
  }, [aktif]);
}

export interface StatusSambunganRoblox {
  /** A server of the game is linked to the account. */
  ada: boolean;
  /** A live of the account runs on it. */
  live: boolean;
}

export function statusSambunganRoblox(
  { robloxSambung = [] }: Pick<KeadaanAplikasi, 'robloxSambung'>,
  gameId = 'lari',
): StatusSambunganRoblox {
  const server = robloxSambung.filter(({ game }) => game === gameId);
  return { ada: server.length > 0, live: server.some(({ live }) => live === true) };
}
