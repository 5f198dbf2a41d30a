/*
 * Chooses the action page of 'pacu3': the two-side page while that mode is active, the price board
 * otherwise. The mode hook runs on every render, before the branch; a board try-out fires one
 * action and ignores its result.
 */
import { efekGift, kindPapanHarga } from '../../../sv-game/shared/pacu3';
import { HalamanAksiGameDuaKubu } from '../dua-kubu/aksi';
import { pakaiModeDuaKubu } from '../dua-kubu/mode';
import { HalamanPapanGift } from '../papan/halaman';
import type { PropsGameRute } from '../rute/halaman';
import { ujiPacu3, WARNA_PACU3 } from './game';

export const HalamanAksiGamePacu3 = ({ game, route }: PropsGameRute) =>
  pakaiModeDuaKubu('pacu3').aktif ? (
    <HalamanAksiGameDuaKubu gameId="pacu3" game={game} route={route} />
  ) : (
    <HalamanPapanGift
      id="pacu3"
      game={game}
      route={route}
      kind={kindPapanHarga}
      efek={efekGift}
      warna={WARNA_PACU3}
      onCoba={(kind, koin) => void ujiPacu3.aksi(kind, 1, koin)}
    />
  );
