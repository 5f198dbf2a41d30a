import type { PenyimpanToken } from '../../inti/api/token';
import type { panggilPonsel } from '../host/jembatan-ponsel';

/**
 * The sign-in in the phone host's own storage: the page never keeps the token that renews it. `ada` tells whether the
 * host holds one already.
 */
export function penyimpananTokenPonsel(ada: boolean, panggil: typeof panggilPonsel): PenyimpanToken {
  return {
    adaMasuk: () => ada,
    simpan({ refresh, access, accessExpiresIn }) {
      if (!refresh) return;
      ada = true;
      panggil('simpanMasuk', { refresh, access, accessExpiresIn }).catch(() => {
        ada = false;
      });
    },
    async segarkan({ paksa }) {
      const catatan = await panggil('akses', { paksa });
      ada = true;
      return catatan;
    },
    bersihkan() {
      ada = false;
      panggil('keluarMasuk').catch(() => {});
    },
  };
}
