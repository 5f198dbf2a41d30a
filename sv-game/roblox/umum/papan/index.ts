/*
 * Chooses a game's painter, which reads each incoming message, paints the boards into their slots
 * and gives back the lobby line. buatPelukisPapan should be called once for a set of slots and its
 * result reused, since the race boards remember things between messages.
 */
import type { DefinisiGameRoblox } from '../../../shared/roblox/tipe';
import { type Isi, lukis } from '../../bersama/simpul';
import { bacaPapanBabak, bacaPapanLomba } from '../pesan';
import { buatPapanGerobak, papanDuel } from './gerobak';
import { buatPetaRute, papanStreak, papanTap } from './jelajah';
import { barisLobi } from './lomba';
import { buatPapanPeringkat } from './peringkat';
import { papanAntrean, papanRaja, papanSkor } from './sultanbola';

export type SlotWidget = Readonly<Record<string, HTMLElement>>;

/** Fills a game's boards. It gives back the invitation's lobby line, and whether the board was a duel's. */
export type PelukisPapan = (masuk: unknown) => { lobi: Isi[]; duel?: boolean };

/**
 * Keeps nothing between messages, and its lobby line is always empty.
 */
const pelukisBabak =
  (W: SlotWidget): PelukisPapan =>
  (masuk) => {
    const papan = bacaPapanBabak(masuk);
    lukis(W.skor, papanSkor(papan));
    lukis(W.antrean, papanAntrean(papan));
    lukis(W.raja, papanRaja(papan));
    return { lobi: [] };
  };

function pelukisGerobak(W: SlotWidget): PelukisPapan {
  // Made outside the returned function: a new board for each message would have no earlier places
  // to compare, and so no arrows.
  const papanGerobak = buatPapanGerobak();
  return (masuk) => {
    const papan = bacaPapanLomba(masuk);
    // Both kinds share one slot. During a duel the ranking is not called, so its remembered places
    // stay as they were.
    lukis(W.peringkat, papan.duel ? papanDuel(papan, papan.duel) : papanGerobak(papan));
    if (papan.duel) return { lobi: barisLobi(papan, 'PK mulai '), duel: true };
    return { lobi: barisLobi(papan, 'Lomba mulai ', 'penumpang siap') };
  };
}

function pelukisLari(K: DefinisiGameRoblox, W: SlotWidget): PelukisPapan {
  const papanPeringkat = buatPapanPeringkat(K);
  const petaRuteWidget = W.peta && buatPetaRute();
  return (masuk) => {
    const papan = bacaPapanLomba(masuk);
    lukis(W.peringkat, papanPeringkat(papan));
    if (W.peta) lukis(W.peta, petaRuteWidget(papan));
    // A message without streak data leaves the slot as last painted.
    if (W.streak && papan.streak) lukis(W.streak, papanStreak(papan.streak));
    if (W.tap) lukis(W.tap, papanTap(papan.tap));
    return { lobi: barisLobi(papan, 'Lomba mulai ', 'pelari siap') };
  };
}

export function buatPelukisPapan(K: DefinisiGameRoblox, W: SlotWidget): PelukisPapan {
  // Any game other than these two is painted as a running game.
  if (K.GAME === 'sultanbola') return pelukisBabak(W);
  return K.GAME === 'gerobak' ? pelukisGerobak(W) : pelukisLari(K, W);
}
