import { useEffect } from 'react';
import { panggilApi } from '../../inti/api';
import { ubahKeadaan } from '../../inti/toko';
import type { KeadaanAplikasi, SambunganRoblox } from '../../inti/toko/keadaan';

const JEDA_SAMBUNGAN_MS = 4000;

/** Asks which Roblox servers are linked to the account, at once and every 4 s while the caller shows and `aktif`. */
export function pakaiSambunganRoblox(aktif = true): void {
  useEffect(() => {
    if (!aktif) return;
    let berlaku = true;
    const tanya = async () => {
      // Without an answer the last known list stays.
      const jawaban = await panggilApi<{ server?: SambunganRoblox[] }>('/v1/roblox/sambung').catch(() => null);
      if (berlaku && jawaban) ubahKeadaan({ robloxSambung: Array.isArray(jawaban.server) ? jawaban.server : [] });
    };
    void tanya();
    const ulang = setInterval(tanya, JEDA_SAMBUNGAN_MS);
    return () => {
      berlaku = false;
      clearInterval(ulang);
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
