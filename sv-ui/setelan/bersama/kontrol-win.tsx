import './bilah.css';
import { TombolYakin } from '../../kit/tombol-yakin';
import { ubahWinGame } from '../toko/coba';

/** The counter lives in the running game; these buttons only ask for a change. */
export const KontrolWin = ({ id }: { id: string }) => (
  // biome-ignore lint/a11y/useSemanticElements: a row of buttons, not a form.
  <div className="sk-bilah" role="group" aria-label="Atur WIN">
    <b>WIN</b>
    <button
      type="button"
      className="btn kecil"
      aria-label="WIN kurang 1"
      onClick={() => void ubahWinGame(id, 'kurang')}
    >
      −1
    </button>
    <button
      type="button"
      className="btn kecil"
      aria-label="WIN tambah 1"
      onClick={() => void ubahWinGame(id, 'tambah')}
    >
      +1
    </button>
    <TombolYakin class="btn kecil" confirmText="Klik lagi: WIN jadi 0" onConfirm={() => void ubahWinGame(id, 'reset')}>
      Reset WIN
    </TombolYakin>
    <small>Langsung berlaku di jendela game & overlay WIN. Target WIN diatur di Aturan main.</small>
  </div>
);
