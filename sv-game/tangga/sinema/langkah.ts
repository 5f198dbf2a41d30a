import { campur, EASING, jepitSatu } from '../../runtime/kanvas/easing';
import { ikutPatungan } from '../../runtime/terbesar';
import { bunyiTangga, kilatLayarTangga } from '../efek-layar';
import type { DorongTangga, IntiTangga, SinemaTangga } from '../inti/tipe';
import { geserBobot } from '../kamera/bobot';
import { titikBadanHost } from '../kamera/layar';
import { keadaanTangga as S } from '../keadaan';
import { sinemaAwal } from '../keadaan-visual';
import { SINEMA_KAMERA, SINEMA_SPLASH } from '../tetapan';
import type { InfoSinema } from '../tipe-visual';
import { langkahNaga } from './naga';
import { langkahRoket } from './roket';
import { sedangTerbang } from './terbang';

// The core decides on a cutscene and holds the game still; here is how it looks.

const ZOOM_SINEMA = { awal: 1.12, akhir: 1.55 };
/** Seconds by which the camera sets out before its phase. */
const ANCANG_KAMERA = 0.15;
const NAMA_MAKS = 1000;

const infoBaru = ({ sisi, akey, nama }: SinemaTangga): InfoSinema => ({
  ...{ sisi, akey, nama },
  ...{ per: new Map(), kali: new Map() },
});

function catatPengirim({ sisi, akey, kind, km, tingkat, per, unit, n }: DorongTangga) {
  const { sinema } = S;
  const { info } = S.sinemaV;
  if (!sinema || info?.sisi !== sisi) return;
  info.kali.set(akey, (info.kali.get(akey) ?? 0) + n);
  for (const nama in per) {
    if (info.per.size >= NAMA_MAKS && !info.per.has(nama)) continue;
    const semula = info.nama;
    if (!ikutPatungan(info, nama, unit * per[nama].n)) continue;
    // Another's figure is on its way: the title stays with it, and he has his card after the cutscene.
    if (sinema.kamera && akey !== info.akey) info.nama = semula;
    else {
      // The title tells of the action of the one whom it names. Figure, sound and snapshot go by the core's record, its rules not.
      info.akey = akey;
      Object.assign(sinema, { akey, kind, km, tingkat, nama, n });
    }
  }
}

/** The cutscene that a snapshot brought back was never told; its sender has given no more than in the whole round. */
function infoPulih(sinema: SinemaTangga): InfoSinema {
  const info = infoBaru(sinema);
  ikutPatungan(info, info.nama, S.top[info.sisi][info.nama]?.tangga ?? 0);
  info.kali.set(info.akey, sinema.n);
  return info;
}

export function pasangSinema(inti: IntiTangga) {
  /** The gift whose cutscene is about to be told: only it knows all its senders. */
  let pembuka: DorongTangga | null = null;
  S.sinemaV = sinemaAwal();

  inti.on('gift', (dorong) => {
    if (dorong.sinema === 'singkat') S.sinemaV.punch = 1;
    pembuka = dorong.sinema === 'penuh' ? dorong : null;
  });
  inti.on('sinemaMulai', (sinema) => {
    Object.assign(S.sinemaV, { info: infoBaru(sinema), pukul: false, tempel: false, nyala: false });
    if (pembuka) catatPengirim(pembuka);
    pembuka = null;
  });
  inti.on('sinemaGabung', catatPengirim);
  inti.on('sinemaKamera', ({ sisi }) => {
    kilatLayarTangga(0.18, sisi === 'naik' ? '#FFF2C0' : '#FFD0CC');
    bunyiTangga(sisi === 'naik' ? 'whoosh' : 'raung', 1);
  });
  inti.on('reset', () => {
    S.sinemaV = sinemaAwal();
  });
}

/** Before the camera's step, which reads what this asks for. */
export function perbaruiSinema(dt: number) {
  const visual = S.sinemaV;
  const sinema = S.sinema?.jeda ? S.sinema : null;
  const mendekat = sinema !== null && sinema.t >= SINEMA_SPLASH - ANCANG_KAMERA;
  visual.kamA = geserBobot(visual.kamA, mendekat, dt, 0.6, 0.75);
  visual.bar = geserBobot(visual.bar, sinema !== null, dt, 0.35);
  visual.gelap = geserBobot(visual.gelap, mendekat, dt, 0.45);
  visual.punch = Math.max(0, visual.punch - dt / 1.4);

  if (sinema) {
    visual.t = sinema.t;
    visual.dur = sinema.dur;
    visual.u = jepitSatu((sinema.t - SINEMA_SPLASH) / SINEMA_KAMERA);
    visual.info ??= infoPulih(sinema);
  } else if (visual.kamA === 0 && visual.bar === 0) visual.info = null;

  const { x, y } = titikBadanHost();
  visual.camX = x;
  visual.camY = y;
  visual.zoom = campur(ZOOM_SINEMA.awal, ZOOM_SINEMA.akhir, EASING.inOutCubic(visual.u));

  if (sedangTerbang('turun')) langkahNaga();
  else if (sedangTerbang('naik')) langkahRoket();
}
