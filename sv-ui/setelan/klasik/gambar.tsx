/*
 * Draws the tile of an action, with the picture as the first choice and the glyph as the fallback.
 * The only state is the address of the picture that failed to load.
 */
import { useState } from 'react';
import { ambilMilik } from '../../../sv-game/shared/bersih/saring';
import { Ikon } from '../../icons';
import { ambilDefinisiGame, gambarAksiGame } from '../../inti/model-game/definisi';
import type { GameKlasik } from './game';

/**
 * Tells the name of a drawn prop from an emoji by its first letter, so that a name is not printed
 * as text beside the glyph.
 */
const NAMA_SENI = /^[a-z]/i;

/** An action's tile. It shows the action's glyph where the picture does not come, and a bar for no action. */
export function GambarAksi({ game, kind, besar }: { game: GameKlasik; kind: string; besar?: boolean }) {
  // Holds the failed address and not a mere flag: when kind changes, src no longer equals it and
  // the new picture gets a try of its own.
  const [gagal, aturGagal] = useState('');
  const aksi = ambilMilik(game.AKSI, kind);
  const kelas = besar ? 'kl-gambar besar' : 'kl-gambar';
  if (!aksi) {
    return (
      <span className={`${kelas} kosong`} aria-hidden="true">
        <Ikon name="blokir" size={besar ? 28 : 20} />
      </span>
    );
  }
  const src = gambarAksiGame(ambilDefinisiGame(game.id), kind);
  return (
    <span className={`${kelas} br-${aksi.golongan}`} aria-hidden="true">
      {gagal === src ? (
        <>
          {aksi.glyph || '★'}
          {aksi.aksen && !NAMA_SENI.test(aksi.aksen) && <i>{aksi.aksen}</i>}
        </>
      ) : (
        <img src={src} alt="" loading="lazy" decoding="async" draggable={false} onError={() => aturGagal(src)} />
      )}
    </span>
  );
}
