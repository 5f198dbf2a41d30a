import type { GeserPenari, KeadaanPacu3, PoseAwak } from '../keadaan';
import type { NamaPosePenari } from '../seni/daftar';

// What scenes and banners may ask of the dancer, the crew and the boat.

type Pentas = { readonly keadaan: KeadaanPacu3 };

/** The dancer holds a pose for `dur` seconds, whatever else goes on. */
export function reaksiPenariPacu3(
  { keadaan }: Pentas,
  pose: NamaPosePenari,
  dur = 1,
  { cermin = false, tanjak = true } = {},
) {
  keadaan.penari.reaksi = { pose, t0: keadaan.now, dur, cermin, tanjak };
}

export function gerakPenariPacu3({ keadaan }: Pentas, dur: number, f: (maju: number) => GeserPenari) {
  keadaan.penari.gerak = { t0: keadaan.now, dur, f };
}

export function poseAksiPendayungPacu3({ keadaan }: Pentas, pose: PoseAwak, dur: number, { mundur = false } = {}) {
  keadaan.vis.poseAksi = { pose, sampai: keadaan.now + dur, mundur };
}

export function lonjakJalurPacu3({ keadaan: { vis } }: Pentas, kuat: number) {
  vis.lonjak = Math.max(vis.lonjak, kuat);
}
