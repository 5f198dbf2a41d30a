// The order of a frame.
import { gambarDepan, gambarLatar } from './dunia/latar';
import { gambarLintasan } from './dunia/lintasan';
import { gambarHudAtas, gambarStripCara } from './hud/atas';
import { gambarKartuFase, gambarLabel, gambarPotong } from './hud/fase';
import { gambarKartuGift, gambarSplash } from './hud/kartu';
import { gambarLike } from './hud/like';
import type { KonteksDuaKubuKualibelanga as Konteks, PoseDuaKubu } from './konteks';
import { gambarAtasPelariDuaKubu } from './pelari/atas';
import { gambarKapalBelakangMajuDuaKubu, gambarPelariDuaKubu } from './pelari/gambar';
import { gambarPendukungDuaKubuKualibelanga } from './pelari/pendukung';
import { bingkaiZoomSinemaKualibelanga, gambarSorotSinemaKualibelanga } from './sinema/gambar';
import { TATA_HUD_DUAKUBU_KUALIBELANGA as TATA, URUTAN_LAJUR } from './tetapan';

type Zoom = ReturnType<typeof bingkaiZoomSinemaKualibelanga>;

/**
 * Keeps the world values in `mentah`, then moves the pose to where the zoom shows it. With k 1.15
 * and cx 360, an x of 460 becomes 475. It must run once per frame: a second run would store screen
 * values as world values and zoom them again.
 */
function keLayar(pose: PoseDuaKubu | null, zoom: Zoom) {
  if (!pose) return;
  const { x, y, sk, kaki, mentah } = pose;
  mentah.x = x;
  mentah.y = y;
  mentah.sk = sk;
  mentah.kaki = kaki;
  // Without a zoom, world and screen are the same.
  if (!zoom) return;
  const { k, cx, cy } = zoom;
  pose.x = cx + (x - cx) * k;
  pose.y = cy + (y - cy) * k;
  pose.kaki = cy + (kaki - cy) * k;
  pose.sk *= k;
  // A length, not a place, so it is scaled without the centre.
  pose.angkat *= k;
}

function gambarDunia(D: Konteks) {
  const { ctx, V } = D;
  const zoom = bingkaiZoomSinemaKualibelanga(D);
  ctx.save();
  // The same mapping as in keLayar, x * k + cx * (1 - k), so the poses match the drawn picture.
  if (zoom) ctx.transform(zoom.k, 0, 0, zoom.k, zoom.cx * (1 - zoom.k), zoom.cy * (1 - zoom.k));
  gambarLatar(D);
  gambarLintasan(D);
  gambarKapalBelakangMajuDuaKubu(D);
  for (const tim of URUTAN_LAJUR) {
    gambarPendukungDuaKubuKualibelanga(D, tim);
    gambarPelariDuaKubu(D, tim);
  }
  gambarDepan(D);
  ctx.restore();
  // Waits until the world is drawn, since everything inside it works in world coordinates.
  for (const tim of URUTAN_LAJUR) keLayar(V.pose[tim], zoom);
}

/**
 * The world comes first. All that follows is drawn without the zoom and finds the poses in screen
 * coordinates, and later calls cover earlier ones.
 */
export function gambarBingkaiDuaKubu(D: Konteks) {
  const { ctx, A, T } = D;
  gambarDunia(D);
  gambarSorotSinemaKualibelanga(D);
  gambarHudAtas(D);
  gambarKartuGift(D);
  gambarSplash(D);
  // They share a place.
  if (A.adu) T.bannerAdu(ctx, TATA.adu.x, TATA.adu.y, A.umur(A.adu), A.adu.dur);
  else gambarStripCara(D);
  for (const tim of URUTAN_LAJUR) gambarAtasPelariDuaKubu(D, tim);
  // The gifts that wait for the start take the likes' place.
  if (A.tunda.baris.length === 0) gambarLike(D);
  gambarKartuFase(D);
  T.daftarTunda(ctx, TATA.tunda.x, TATA.tunda.y, A.tunda);
  gambarPotong(D);
  gambarLabel(D);
}
