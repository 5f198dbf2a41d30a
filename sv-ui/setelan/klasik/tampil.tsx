/*
 * Renders an eye button that flips one visibility flag in `join.tampil` and writes it back through
 * `tulisJoin`. Icon, tooltip and pressed state all come from the flag that was passed in, so the
 * button keeps no state of its own.
 */
import type { SetelanJoin } from '../../../sv-game/shared/aturan/event';
import { Ikon } from '../../icons';
import { tulisJoin } from './game';

/**
 * Donations have a wording of their own; the other kinds share `lain`.
 */
const TITLE = {
  donasi: {
    tampil:
      'Info donasi tampil di panel gift jendela game (bisa mengurangi jangkauan TikTok). Klik untuk menyembunyikan (tetap jalan).',
    sembunyi: 'Info donasi tidak tampil di layar live (disarankan; taruh di bio). Klik untuk menampilkan.',
  },
  lain: {
    tampil: 'Tampil di panel gift jendela game. Klik untuk menyembunyikan (tetap jalan).',
    sembunyi: 'Tidak tampil di panel gift. Klik untuk menampilkan.',
  },
};

interface PropsTombolTampilPanel {
  id: string;
  join: SetelanJoin;
  jenis: 'tangga' | 'donasi' | 'like' | 'komentar' | 'follow' | 'share';
  nama: string;
}

/** Shows or hides one kind of row in the game window's gift panel. What it stands for goes on working. */
export function TombolTampilPanel({ id, join, jenis, nama }: PropsTombolTampilPanel) {
  // The donation flag is stored as `donasiLayar`; the other flags bear the name of their kind.
  const kunci = jenis === 'donasi' ? 'donasiLayar' : jenis;
  const tampil = join.tampil[kunci];
  // The click spreads the whole `tampil` object before it replaces the one key, so the patch
  // carries the other flags along unchanged.
  return (
    <button
      type="button"
      className="btn ikon kecil kl-mata hanya-pc"
      aria-pressed={tampil}
      aria-label={`${nama}: tampil di panel gift`}
      title={TITLE[jenis === 'donasi' ? jenis : 'lain'][tampil ? 'tampil' : 'sembunyi']}
      onClick={() => tulisJoin(id, { tampil: { ...join.tampil, [kunci]: !tampil } })}
    >
      <Ikon name={tampil ? 'eye' : 'eyeoff'} size={14} />
    </button>
  );
}
