import { efekAksiBendungan, TANGGA_KIND_BENDUNGAN } from '../../../sv-game/shared/bendungan';
import { HalamanPapanGift } from '../papan/halaman';
import { WARNA_PAPAN_BIRU } from '../papan/logika';
import type { PropsGame } from '../rute/halaman';

export const HalamanAksiGameBendungan = ({ game }: Partial<PropsGame>) => (
  <HalamanPapanGift
    id="bendungan"
    game={game}
    kind={TANGGA_KIND_BENDUNGAN}
    warna={WARNA_PAPAN_BIRU}
    efek={(aturan, _tim, koin, kind) => efekAksiBendungan(kind, 1, aturan, koin)}
  />
);
