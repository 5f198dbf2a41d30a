/*
 * Sets up the shared gift board for bendungan; the effect shown is that of an action run once,
 * whatever the team, at the gift's coin price.
 */
import { efekAksiBendungan, TANGGA_KIND_BENDUNGAN } from '../../../sv-game/shared/bendungan';
import { HalamanPapanGift } from '../papan/halaman';
import { WARNA_PAPAN_BIRU } from '../papan/logika';
import type { PropsGameRute } from '../rute/halaman';

export const HalamanAksiGameBendungan = (props: PropsGameRute) => (
  <HalamanPapanGift
    id="bendungan"
    {...props}
    kind={TANGGA_KIND_BENDUNGAN}
    warna={WARNA_PAPAN_BIRU}
    efek={(aturan, _tim, koin, kind) => efekAksiBendungan(kind, 1, aturan, koin)}
  />
);
