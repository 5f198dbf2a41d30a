import { hashAkun } from './mode-main';
import { ambilPenyimpanan, bacaTeks, type Penyimpanan } from './penyimpanan';
import { ASAL_LAYANAN } from './setelan-bangun';
import { akunDariToken, lihatToken, saringSrv } from './tiket';

/** Where older versions noted whose values the plain keys hold. */
const KUNCI_AKUN_LAMA = 'sv.akun';

let terkunci = false;

/** Locked, the storage keeps what it has: a window goes on playing while no live runs, and its rounds count for nobody. */
export function kunciPenyimpananAkun(kunci: boolean): void {
  terkunci = kunci;
}

/**
 * Local storage for what belongs to a streamer, such as the WIN counter: each account has keys of its own. Anybody can
 * write a link with a ticket, so another's changes nothing here, and what a stranger's service says is not kept.
 */
export function penyimpananAkun(
  lokasi: Pick<Location, 'hash' | 'search' | 'origin'> | undefined = globalThis.location,
  penyimpanan: Penyimpanan | null = ambilPenyimpanan('localStorage'),
): Penyimpanan | null {
  const q = new URLSearchParams(lokasi?.search);
  const token = lokasi ? lihatToken(q.get('game') ?? '', { lokasi }) : '';
  if (!token || !penyimpanan) return penyimpanan;
  const { origin } = new URL(saringSrv(q.get('srv')));
  if (![lokasi?.origin, ASAL_LAYANAN].includes(origin)) return null;
  const kunciAkun = (kunci: string) => `${kunci}.${hashAkun(token)}`;
  // A desktop window's token does not tell its account: such a window goes on from the plain keys, as it always has.
  const akun = akunDariToken(token);
  const punyaLama = !akun || [akun, ''].includes(bacaTeks(penyimpanan, KUNCI_AKUN_LAMA));
  return {
    getItem: (kunci) => penyimpanan.getItem(kunciAkun(kunci)) ?? (punyaLama ? penyimpanan.getItem(kunci) : null),
    setItem(kunci, isi) {
      if (!terkunci) penyimpanan.setItem(kunciAkun(kunci), isi);
    },
    removeItem: (kunci) => penyimpanan.removeItem(kunciAkun(kunci)),
  };
}
