import { keRekam } from '../../../sv-game/shared/bersih/saring';
import { type SetelanTanjakan, versiPilihSah } from '../../../sv-game/shared/tanjakan/setelan';
import { TINGKAT_SINEMA_POLES } from '../../../sv-game/shared/tanjakan/tangga';
import { fiturTanjakan2d, fiturTanjakanPoles } from '../../inti/katalog/fitur';
import { cekFiturBoleh } from '../../inti/katalog/rilis';
import { tampilanTanjakanAktif } from '../../inti/model-game/definisi';
import { pilihVersiTanjakan, tukarOverlayVersi } from '../../inti/model-game/tanjakan';
import { pakaiKeadaan } from '../../inti/toko';
import type { KeadaanAplikasi } from '../../inti/toko/keadaan';

/** The side view, the new 2.5D art, the first view, and the old 2.5D art. */
export type VersiTampilan = '2d' | '25' | '3d' | 'klasik';

export const bolehPoles = (keadaan: KeadaanAplikasi): boolean => cekFiturBoleh(keadaan, fiturTanjakanPoles);
export const boleh2d = (keadaan: KeadaanAplikasi): boolean =>
  bolehPoles(keadaan) && cekFiturBoleh(keadaan, fiturTanjakan2d);

/** The version that the streamer has chosen, as far as the account may use it. */
export function versiTampilan(keadaan: KeadaanAplikasi): VersiTampilan {
  if (tampilanTanjakanAktif(keadaan) === '3d') return '3d';
  const pilih = versiPilihSah(keRekam(keRekam(keadaan.tanjakan?.data).aturan).versiPilih);
  if (pilih === '2d' && boleh2d(keadaan)) return '2d';
  return pilih === 'klasik' && bolehPoles(keadaan) ? 'klasik' : '25';
}

/** What the game itself calls the thing that stands at the start. */
export const kataTembok = (versi: VersiTampilan): string =>
  versi === '25' || versi === 'klasik' ? 'portal' : 'tembok';

/** A gift of the tier has a big splash; the new 2.5D art shows it as a cinema, which can be off. */
export const splashBesar = (versi: VersiTampilan, { sinematik }: { sinematik: boolean }, tingkat: number): boolean =>
  tingkat >= TINGKAT_SINEMA_POLES && (versi !== '25' || sinematik);

export const pakaiVersiTampilan = (): VersiTampilan => pakaiKeadaan(versiTampilan);

/** The settings with another view chosen. The drawn versions each keep their own HUD; `poles` = they may be chosen. */
export function denganTampilan(dokumen: SetelanTanjakan, versi: VersiTampilan, poles: boolean): SetelanTanjakan {
  const aturan = { ...dokumen.aturan, tampilan: versi === '3d' ? versi : ('2.5d' as const), tampilanPilih: true };
  if (versi === '3d' || !poles) return { ...dokumen, aturan };
  const ke = versi === '25' ? 'baru' : versi;
  return {
    ...dokumen,
    aturan: pilihVersiTanjakan(aturan, ke),
    overlay: tukarOverlayVersi(dokumen.overlay, aturan.versiPilih, ke),
  };
}
