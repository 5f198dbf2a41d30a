/*
 * Keeps a small crowd of named supporters along the road and draws them with photo and name.
 * `perbarui` ages them, removes those who are far off or faded, and now and then lets `munculkan`
 * add one from the teams' candidate lists. `gambar` paints the same list in its stored depth
 * order, so that nearer people cover farther ones. Places are checked against `ruang` both when
 * someone appears and at each drawing, since the view moves on in between.
 */
import { jepitSatu } from '../../../runtime/kanvas/easing';
// Supporters who stand beside the road ahead, and cheer as the car passes.
import { hafalkan } from '../../../runtime/kanvas/hafalan';
import type { Ctx } from '../../../runtime/kanvas/jalur';
import { bulatkan, potongAwal } from '../../../shared/bersih/saring';
import { WARNA_TIM } from '../../../shared/tanjakan/tabel-25d';
import { DAFTAR_TIM, type Tim } from '../../../shared/tim';
import {
  gambarAvatarCache,
  gambarBayangan,
  gambarSpriteTinggi,
  gambarTeksCache,
  hitungKedalaman,
  RENDER_25,
  titikSprite,
} from '../../kanvas';
import { type KonteksPoles, PUTIH, TEKS_TIPIS } from './konteks';
import type { Ruang } from './ruang';

interface Calon {
  nama: string;
  av: string;
  tim: Tim;
}

interface Penonton extends Calon {
  id: number;
  u: number;
  v: number;
  pose: string;
  /** Its age, and its age when the car passed (0 before), s. */
  t: number;
  lewatT: number;
  alfa: number;
}

/** Tried in this order: metres ahead of the car, and across the road. */
const JARAK = [12, 9, 15, 7, 18];
/**
 * The sign is the side of the road.
 */
const SISI = [4.2, -3.9, 5.6, -5.2];
const POSE = ['tepuk', 'sorak', 'panji'];
/**
 * Seconds, as are the two below.
 */
const UMUR = 45;
const LAMA_PUDAR = 0.4;
const LAMA_LOMPAT = 2.2;
const TINGGI = 52;
const CALON_SETIM = 10;

export const idPendukung = hafalkan((tim: Tim, pose: string) => `poles.pendukung.${tim}-${pose}`);

export function buatPenonton(k: KonteksPoles, ruang: Ruang, duduk: ReadonlySet<string>) {
  const { G, S, host, panggung, avatar } = k;
  /** The farthest first. */
  const daftar: Penonton[] = [];
  const titik = { x: 0, y: 0 };
  // Seconds until the next attempt to add someone.
  let jeda = 0;
  let giliran = 0;
  let nomor = 0;

  // The `timJoin` names come before the top supporters. Names are cut to 40 characters before they
  // are compared, so the same person is not offered twice, nor while seated or already standing.
  function calonTim(tim: Tim) {
    const calon: Calon[] = [];
    for (const orang of [...(G.timJoin?.[tim]?.akhir ?? []), ...panggung.st.pendukung[tim].top]) {
      const nama = potongAwal(orang.nama, 40);
      const sama = (lain: Calon) => lain.nama === nama;
      if (!nama || duduk.has(nama) || daftar.some(sama) || calon.some(sama)) continue;
      calon.push({ nama, av: orang.av || avatar.ambil(nama), tim });
    }
    return calon;
  }

  function calonPenonton(): Calon[] {
    const perTim = DAFTAR_TIM.map(calonTim);
    // Takes the teams in turn: lists [A, B] and [C] give A, C, B. A list that has run out adds
    // nothing.
    return Array.from({ length: CALON_SETIM }, (_, i) => perTim.flatMap((calon) => calon[i] ?? [])).flat();
  }

  function munculkan(): boolean {
    const calon = calonPenonton();
    if (!calon.length) return false;
    // The turn advances even if no place is found, so the next attempt moves on through the
    // candidates.
    const orang = calon[giliran++ % calon.length];
    for (const jarak of JARAK) {
      // The turn also varies the distance by 0 to just under 1.5 m: turn 4 adds 1.48, turn 5 adds
      // 0.35.
      const u = host.depanU() + jarak + ((giliran * 0.37) % 1.5);
      for (const v of SISI) {
        // Two people on the same side need 2.2 m between them along the road.
        if (daftar.some((lain) => lain.v * v > 0 && Math.abs(lain.u - u) < 2.2)) continue;
        RENDER_25.proj.keLayar(u, v, 0, titik);
        if (!ruang.tempatBebas(titik.x, titik.y, 70, 70, 46)) continue;
        daftar.push({ ...orang, id: ++nomor, u, v, pose: POSE[giliran % POSE.length], t: 0, lewatT: 0, alfa: 0 });
        daftar.sort((a, b) => hitungKedalaman(a.u, a.v) - hitungKedalaman(b.u, b.v));
        return true;
      }
    }
    return false;
  }

  function perbarui(dt: number) {
    let berdiri = 0;
    // Backwards, so that removing one does not skip the next.
    for (let i = daftar.length - 1; i >= 0; i--) {
      const orang = daftar[i];
      const depan = orang.u - host.u();
      orang.t += dt;
      const pudar = orang.t > UMUR;
      // Fades in over 0.4 s, and out again once the age limit is passed.
      orang.alfa = jepitSatu(orang.alfa + (pudar ? -dt : dt) / LAMA_PUDAR);
      if (!orang.lewatT && depan < 0.5) orang.lewatT = orang.t;
      if (depan < -30 || depan > 60 || (pudar && !orang.alfa)) daftar.splice(i, 1);
      else if (!pudar) berdiri++;
    }
    jeda -= dt;
    if (jeda > 0 || S.fase !== 'main' || berdiri >= (RENDER_25.kualitas === 'rendah' ? 3 : 6)) return;
    // A failed attempt is repeated sooner than a successful one.
    jeda = munculkan() ? 0.9 : 0.3;
  }

  function gambarSatu(ctx: Ctx, orang: Penonton) {
    const { x, y } = RENDER_25.proj.keLayar(orang.u, orang.v, 0, titik);
    // Someone whose place is covered is only left undrawn; age and fade run on.
    if (orang.alfa <= 0.01 || !ruang.tempatBebas(x, y, 70, 66, 44)) return;
    const lengkap = RENDER_25.kualitas !== 'rendah';
    // The own pose until the car passes, then 2.2 s of jumping, then the banner.
    const pose = !orang.lewatT ? orang.pose : orang.t - orang.lewatT < LAMA_LOMPAT ? 'lompat' : 'panji';
    // Hops of up to 9 px. Adding `u` shifts the rhythm, so that neighbours do not jump in step;
    // shadow and name stay at ground level.
    const kaki = y - (pose === 'lompat' && lengkap ? 9 * Math.abs(Math.sin(7 * RENDER_25.waktu + orang.u)) : 0);
    const id = idPendukung(orang.tim, pose);
    ctx.globalAlpha = orang.alfa;
    if (lengkap) gambarBayangan(ctx, x, y, 24, 7, 0.24);
    const s = gambarSpriteTinggi(ctx, id, x, kaki, TINGGI, true);
    const kepala = s ? titikSprite(id, 'kepala', x, kaki, s, false, titik) : null;
    // Without a head point from the sprite, the photo sits at a fixed share of the height.
    const yKepala = kepala?.y ?? kaki - 0.36 * TINGGI;
    gambarAvatarCache(ctx, orang.nama, orang.av, kepala?.x ?? x, yKepala, 12, 2.5, WARNA_TIM[orang.tim]);
    gambarTeksCache(ctx, orang.nama, x, y + 34, 13, PUTIH, TEKS_TIPIS, 104);
  }

  return {
    perbarui,
    gambar(ctx: Ctx) {
      if (S.fase === 'hasil') return;
      // `gambarSatu` overwrites the opacity, so the caller's value is put back afterwards.
      const semula = ctx.globalAlpha;
      for (const orang of daftar) gambarSatu(ctx, orang);
      ctx.globalAlpha = semula;
    },
    kosongkan() {
      // Ids keep counting on, so a later supporter does not reuse an old one.
      daftar.length = 0;
    },
    keadaan: () =>
      daftar.map(({ id, nama, tim, u, v, lewatT }) => ({ id, nama, tim, u: bulatkan(u, 1), v, lewat: lewatT > 0 })),
  };
}
