import { cleanOverlay, type OverlayPacu3 } from '../../shared/pacu3';
import { type KonteksLomba, konteksAwal, type OpsiPentas, type PentasLomba } from '../mesin/pentas';
import { halamanLombaAwal } from '../mesin/pentas/keadaan';
import { geserWajahSplashPacu3 } from './hud/wilayah-host';
import { buatIntiPacu3, type IntiPacu3, keadaanIntiPacu3 } from './inti';
import { xSainganPacu3 } from './jalur/pose';
import { type KeadaanPacu3, visualPacu3Awal } from './keadaan';
import { RUPA_PACU3, type RupaPacu3 } from './rupa';
import { MUNDUR_KAMERA_PACU3 } from './tetapan';

interface KonteksPacu3 extends KonteksLomba {
  readonly inti: IntiPacu3;
  ov: OverlayPacu3;
}

export interface PentasPacu3 extends PentasLomba {
  readonly keadaan: KeadaanPacu3;
  readonly konteks: KonteksPacu3;
  readonly rupa: RupaPacu3;
}

/** With the boat in the middle there is no room on the stage for a figure at each end of it. */
const faktorZoomPacu3 = ({ A, vis }: KeadaanPacu3) =>
  A.sinematik !== 'mati' && vis.gandaSasaran > 0 && vis.dxSasaran !== 0 ? MUNDUR_KAMERA_PACU3.faktor : 1;

/** The page's state with a new race at work in it; nothing listens or draws yet. */
export function buatPentasPacu3(opsi: OpsiPentas): PentasPacu3 {
  const keadaan: KeadaanPacu3 = {
    ...keadaanIntiPacu3(opsi.aturan),
    ...visualPacu3Awal(),
    ...halamanLombaAwal(opsi.kualitas),
  };
  const inti = buatIntiPacu3({ aturan: opsi.aturan, S: keadaan });
  const konteks = { ...konteksAwal(opsi), inti, ov: cleanOverlay() };
  return {
    keadaan,
    konteks,
    rupa: RUPA_PACU3,
    xSaingan: () => xSainganPacu3(keadaan),
    faktorZoom: () => faktorZoomPacu3(keadaan),
    geserSplash: (kartu, diam) => geserWajahSplashPacu3(konteks.ov, kartu, diam),
  };
}
