// The polished look's road: a real hill through six zones, put in the place of the classic world's ground.
import type { Ctx } from '../../../runtime/kanvas/jalur';
import { bulatkan } from '../../../shared/bersih/saring';
import { WARNA_TIM } from '../../../shared/tanjakan/tabel-25d';
import { ADEGAN_25, catatCache, KEMIRINGAN_JALAN, RENDER_25, SUDUT_JALAN, VEKTOR_U, VEKTOR_Z } from '../../kanvas';
import { DUNIA } from '../../kanvas/seni/dunia';
import type { MikserSuara } from '../../kanvas/suara';
import type { KeadaanRonde, RuangInti } from '../../tipe';
import type { Dunia25 } from '../klasik/dunia';
import { jalurPetak } from '../klasik/dunia/tanah';
import { buatBendaT2 } from './benda';
import { buatLampu } from './lampu';
import { buatGudangLatar } from './latar';
import {
  buatProfilJalan,
  miringProfil,
  type ProfilJalan,
  type RentangU,
  tinggiProfil,
  uGerbangFinis,
  zonaDi,
} from './profil';
import { buatTanahT2 } from './tanah';
import { buatTemaZona, temaRonde, ZONA_T2 } from './zona';

/**
 * The four layers that atur exchanges; the rest of the world object stays untouched.
 */
type LapisDunia = Pick<Dunia25, 'gambarTanah' | 'gambarLangit' | 'gambarDekal' | 'kumpulTegak'>;

export interface GameJalanT2 {
  G: Pick<RuangInti, 'track' | 'car'>;
  S: Pick<KeadaanRonde, 'ronde' | 'fase'>;
  dunia: LapisDunia & Pick<Dunia25, 'lepasCache'>;
}

export interface OpsiJalanT2 {
  suara?: Pick<MikserSuara, 'suasana'> | null;
  hostNama(): string;
}

export type JalanT2 = ReturnType<typeof buatJalanT2>;

const GARIS_START = 14;
/**
 * Filled anew by proj.terlihat on each use, to spare an allocation a frame.
 */
const rentang = { uMin: 0, uMax: 0, vMin: 0, vMax: 0 };

function isiPetak(ctx: Ctx, warna: string, u0: number, u1: number, v0: number, v1: number) {
  ctx.fillStyle = warna;
  ctx.beginPath();
  jalurPetak(ctx, u0, u1, v0, v1);
  ctx.fill();
}

function gambarZonaStart(ctx: Ctx, { u0, u1 }: RentangU) {
  RENDER_25.proj.terlihat(RENDER_25.W, RENDER_25.H, 6, rentang);
  if (u1 < rentang.uMin - 8 || u0 > rentang.uMax) return;
  const { aspal } = DUNIA.jalan.pita;
  // The line is cut across the asphalt into 14 equal strips, gold on even numbers and dark on odd
  // ones.
  const lebar = (aspal[1] - aspal[0]) / GARIS_START;
  isiPetak(ctx, 'rgba(255,90,60,0.22)', u0, u1, aspal[0], aspal[1]);
  for (let i = 0; i < GARIS_START; i++) {
    isiPetak(ctx, i % 2 ? '#1D1D22' : WARNA_TIM.emas, u1, u1 + 0.7, aspal[0] + i * lebar, aspal[0] + (i + 1) * lebar);
  }
}

export function buatJalanT2({ G, S, dunia }: GameJalanT2, { suara, hostNama }: OpsiJalanT2) {
  const { proj } = RENDER_25;
  // Taken out before atur overwrites the fields of dunia. The hill's layers call these originals
  // by their local names; going through dunia would make them call themselves.
  const { gambarTanah, gambarLangit, gambarDekal, kumpulTegak } = dunia;
  const klasik: LapisDunia = { gambarTanah, gambarLangit, gambarDekal, kumpulTegak };
  const latar = buatGudangLatar();
  const tanah = buatTanahT2(latar);
  const lampu = buatLampu();
  /** As it is shown: the core's position is up to a step ahead, and the ground would tremble by the difference. */
  const uMobil = () => ADEGAN_25.xt ?? G.car?.x ?? 0;
  const kumpulBendaT2 = buatBendaT2(G, lampu, hostNama, uMobil);
  const temaDi = buatTemaZona();
  let on = false;
  let dibuat: { track: unknown; profil: ProfilJalan } | null = null;
  let zonaStart: RentangU | null = null;
  let suasana = '';
  let ubinDilepas = false;

  catatCache('tanahT2', tanah.byte);

  // Built once for each track object, on first need. The comparison is by identity, so a track
  // changed in place keeps its old hill. Without a seed the round's number decides, and failing
  // that 1.
  function profil(): ProfilJalan | null {
    const { track } = G;
    if (!track) return null;
    if (dibuat?.track !== track) dibuat = { track, profil: buatProfilJalan(track.finish, track.seed || S.ronde || 1) };
    return dibuat.profil;
  }

  // Set as proj.tinggi while the look is on. Without a track the world is level at 0.
  function tinggi(u: number): number {
    const p = profil();
    return p ? tinggiProfil(p, u) : 0;
  }

  // How much the road's angle on screen differs at x from that of a level road. x is first turned
  // back into a road position through the projection's offsets and zoom; the slope there then
  // lifts the direction of one metre of road by s times VEKTOR_Z.y. Level road or no track gives
  // 0.
  function miringLayar(x: number): number {
    const p = profil();
    const s = p && miringProfil(p, proj.u0 + (x - proj.ox - proj.gx) / (proj.zoom * VEKTOR_U.x));
    return s ? Math.atan2(VEKTOR_U.y - s * VEKTOR_Z.y, VEKTOR_U.x) - SUDUT_JALAN : 0;
  }

  // Brings all that depends on the car's place up to date: reference height, margin, held
  // pictures, theme and ambience. It runs before the ground is painted, which reads these.
  function ikutiMobil(p: ProfilJalan, u: number) {
    let beda = 0;
    proj.hRef = tinggiProfil(p, u);
    // Samples every 10 m from 70 m behind proj.u0 to 90 m ahead, for the greatest height
    // difference from the car. hRef must be set before this loop.
    for (let d = -70; d <= 90; d += 10) beda = Math.max(beda, Math.abs(tinggiProfil(p, proj.u0 + d) - proj.hRef));
    // A difference of 5 m gives a margin of 15; a level stretch still gets 4.
    proj.tepiZ = 2.2 * beda + 4;
    // During the phase 'hasil' the first zone is held too, ready for the return to the start.
    latar.ikuti(p, u, S.fase === 'hasil');
    ADEGAN_25.tema = temaDi(p, u);
    suasana = ZONA_T2[zonaDi(p, u)].suara;
    suara?.suasana(suasana);
    // The classic world's cache is let go once per switching on, and not before siapGambar is set.
    // Switching off clears the mark.
    if (ubinDilepas || !ADEGAN_25.siapGambar) return;
    ubinDilepas = true;
    dunia.lepasCache();
  }

  const bukit: LapisDunia = {
    gambarTanah(ctx) {
      const p = profil();
      if (!p) return;
      ikutiMobil(p, uMobil());
      tanah.gambar(ctx, p, uMobil());
    },
    // The ground covers the whole canvas.
    gambarLangit() {},
    // The classic decals come first, so the start zone lies over them.
    gambarDekal(ctx) {
      gambarDekal(ctx);
      if (zonaStart && G.track) gambarZonaStart(ctx, zonaStart);
    },
    kumpulTegak(kumpul, titikBaris) {
      const p = profil();
      kumpulTegak(kumpul, titikBaris);
      // Emptied before this frame's objects are gathered, since their painters note the glows
      // again. It happens without a track as well, or old glows would stay.
      lampu.kosongkan();
      if (p) kumpulBendaT2(kumpul, titikBaris, p, zonaStart);
    },
  };

  // Switches the look on or off; asking for the state it already has does nothing. Whatever is set
  // on shared objects when switching on must be put back below, or the classic world would be
  // drawn with the hill's settings.
  function atur(nyala: boolean) {
    if (nyala === on) return;
    on = ADEGAN_25.polesDunia = nyala;
    // Overwrites the methods on the same object, so whoever holds dunia gets the new layers
    // without being told.
    Object.assign(dunia, on ? bukit : klasik);
    proj.tinggi = on ? tinggi : null;
    KEMIRINGAN_JALAN.fn = on ? miringLayar : null;
    if (on) return;
    // The classic world is flat: reference height and margin go back to 0.
    proj.hRef = proj.tepiZ = 0;
    ADEGAN_25.tema = temaRonde();
    ubinDilepas = false;
    lampu.kosongkan();
    // Closes the held bitmaps; the next switching on loads them again.
    latar.lepasSemua();
    tanah.lepas();
    suara?.suasana(null);
    suasana = '';
  }

  // A plain snapshot for reading from outside. Before there is a track, the fields that need one
  // are empty, 0 or null.
  function keadaan() {
    const p = profil();
    const u = uMobil();
    const { tema } = ADEGAN_25;
    return {
      on,
      zona: p ? ZONA_T2[zonaDi(p, u)].id : '',
      tinggi: bulatkan(tinggi(u), 2),
      miring: p ? miringProfil(p, u) : 0,
      jembatan: p?.jembatan ?? null,
      terowongan: p?.terowongan ?? null,
      ubin: [...latar.semua].map(([id, { status }]) => `${id}:${status}`),
      ubinSkala: [...latar.semua.values()].map(({ skala }) => skala),
      suasana,
      tema: tema && { lapis: tema.lapis, gelap: tema.gelap },
      zonaStart,
      ruas: p ? p.U.length - 1 : 0,
      gerbangFinis: G.track ? uGerbangFinis(G.track) : null,
      tanah: tanah.keadaan(),
    };
  }

  return {
    atur,
    tinggi,
    profil,
    keadaan,
    gambarLayar: lampu.gambar,
    zonaStart(zona: RentangU | null) {
      // One test of the sum covers both ends, since a NaN or infinite end makes the sum non-finite
      // too. Such a zone counts as none.
      zonaStart = zona && Number.isFinite(zona.u0 + zona.u1) ? zona : null;
    },
    get on() {
      return on;
    },
  };
}
