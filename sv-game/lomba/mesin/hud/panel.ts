import { terapkanLetakKanvas } from '../../../runtime/kanvas/ukuran-render';
import type { IdHudLomba } from '../../../shared/lomba';
import type { Tim } from '../../../shared/tim';
import { overlayAktifLomba, type PentasLomba } from '../pentas';
import { KOTAK_BILAH_LOMBA, KOTAK_PANEL_LOMBA } from '../tetapan';
import { gambarBilahSelisihLomba } from './bilah';
import { gambarPanelRondeLomba } from './panel-ronde';

/** Binds a drawing to a box that the streamer can move and scale. Make it once, and call it every frame. */
export function dalamLetak({ konteks, rupa }: PentasLomba, id: IdHudLomba, gambar: () => void): () => void {
  const elemen = rupa.letakHud.find((calon) => calon.id === id);
  return elemen ? () => terapkanLetakKanvas(konteks.ctx, konteks.ov, id, elemen.kotak, gambar) : gambar;
}

/** Makes the drawing of the top row and the gap bar; `gambarTim` draws a team's panel with its top at `y`. */
export function buatPanelLomba(pentas: PentasLomba, gambarTim: (sisi: Tim, y: number) => void): () => void {
  const yPanel = () => KOTAK_PANEL_LOMBA.y0 + pentas.keadaan.atas;
  const kiri = dalamLetak(pentas, 'timKiri', () => gambarTim('maju', yPanel()));
  const kanan = dalamLetak(pentas, 'timKanan', () => gambarTim('mundur', yPanel()));
  const tengah = dalamLetak(pentas, 'tengah', () => gambarPanelRondeLomba(pentas, yPanel()));
  const bilah = dalamLetak(pentas, 'bilah', () =>
    gambarBilahSelisihLomba(pentas, KOTAK_BILAH_LOMBA.y0 + pentas.keadaan.atas),
  );
  return () => {
    if (overlayAktifLomba(pentas, 'papan')) {
      kiri();
      kanan();
    }
    tengah();
    if (overlayAktifLomba(pentas, 'tarik')) bilah();
  };
}
