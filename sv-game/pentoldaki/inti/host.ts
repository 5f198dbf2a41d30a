/*
 * Runs the seller's jumps, both those asked for and the automatic ones. `tekanLompat` only notes a
 * press in `S.host`; `langkahHost` then takes off when he is on the ground and his landing pause
 * is over, moves him under gravity and lands him. Without presses the idle time grows until the
 * automatic jump takes over, and a press hands control back unless that mode is forced.
 */
import { lompatiOtomatisPentoldaki } from './lintasan';
import { kabarkan, type Mesin } from './mesin';
import { LOMPAT_PENTOLDAKI as LOMPAT, MENOLEH_PENTOLDAKI, TOLERANSI } from './tetapan';
import type { HostPentoldaki, KeadaanPentoldaki } from './tipe';

/**
 * Speed and gravity follow from the wanted top and air time. With a top of 1 m and 0.8 s in the
 * air, he leaves at 5 m/s under 12.5 m/s², and is at 1 m after 0.4 s.
 */
const LAJU_TOLAK = (4 * LOMPAT.puncak) / LOMPAT.lama;
const GRAVITASI = (8 * LOMPAT.puncak) / LOMPAT.lama ** 2;
const LOMPATAN_DIINGAT = 3;

/** The seller's own pace, m/s. */
export const lajuSendiri = ({ A }: KeadaanPentoldaki): number => A.panjang / A.durasi;

/**
 * Seconds until the height is zero again, the later root of the fall equation; the clamp keeps a
 * height just below the ground out of the square root.
 */
const sampaiDarat = ({ y, vy }: HostPentoldaki) =>
  (vy + Math.sqrt(vy * vy + 2 * GRAVITASI * Math.max(0, y))) / GRAVITASI;

export function tekanLompat(mesin: Mesin, t?: number): boolean {
  const { fase, host, now } = mesin.S;
  if (fase !== 'main') return false;
  // A press may carry its own earlier time, but never one ahead of the clock.
  host.tekan = t !== undefined && Number.isFinite(t) ? Math.min(now, t) : now;
  host.diam = 0;
  host.menoleh = false;
  if (host.otomatis && !mesin.otomatisPaksa) {
    host.otomatis = false;
    kabarkan(mesin, { t: 'otomatis', on: false });
  }
  // A press in the air is kept only if the landing comes soon enough after it: pressed 0.05 s ago
  // with 0.1 s left to fall makes 0.15 s. A refused press has still ended the idle time.
  if (host.udara && sampaiDarat(host) + (now - host.tekan) > LOMPAT.penyangga + TOLERANSI) return false;
  host.antre = true;
  return true;
}

/** True when a jump from here has its top over the next obstacle, and that is one for the automatic jump. */
function saatnyaLompat({ S, pintar }: Mesin): boolean {
  for (const { lewat, z, i } of S.rintangan) {
    if (lewat || z <= S.pos) continue;
    const laju = Math.max(lajuSendiri(S) / 2, S.vMaju);
    // Half the air time at this speed is the way to the top: 0.8 m for 2 m/s and 0.8 s. The first
    // obstacle ahead decides alone.
    return (pintar || lompatiOtomatisPentoldaki(S.pola, i)) && z - S.pos <= (laju * LOMPAT.lama) / 2;
  }
  return false;
}

/** Left alone, the seller looks back at the host, and in the end jumps by himself. */
function tunggu(mesin: Mesin, dt: number) {
  const { host, A } = mesin.S;
  host.diam += dt;
  if (!host.menoleh && host.diam >= MENOLEH_PENTOLDAKI - TOLERANSI) {
    host.menoleh = true;
    kabarkan(mesin, { t: 'menoleh' });
  }
  if (mesin.otomatisPaksa) host.otomatis = true;
  else if (A.lompatOtomatis > 0 && !host.otomatis && host.diam >= A.lompatOtomatis - TOLERANSI) {
    host.otomatis = true;
    kabarkan(mesin, { t: 'otomatis', on: true });
  }
}

function tolak(mesin: Mesin) {
  const { host, now } = mesin.S;
  // Must come before `antre` is cleared, since that flag tells a pressed jump from an automatic
  // one.
  kabarkan(mesin, { t: 'lompat', otomatis: !host.antre });
  host.udara = true;
  host.vy = LAJU_TOLAK;
  host.antre = false;
  if (host.lompatT0.push(now) > LOMPATAN_DIINGAT) host.lompatT0.shift();
}

export function daratkan(host: HostPentoldaki) {
  host.y = host.vy = 0;
  host.udara = false;
}

export function langkahHost(mesin: Mesin, dt: number) {
  const { host } = mesin.S;
  tunggu(mesin, dt);
  host.jedaDarat = Math.max(0, host.jedaDarat - dt);
  const siap = !host.udara && host.jedaDarat <= TOLERANSI;
  // A press made during the landing pause stays queued and is used here once the pause is over.
  if (siap && (host.antre || (host.otomatis && saatnyaLompat(mesin)))) tolak(mesin);
  if (!host.udara) return;
  host.vy -= GRAVITASI * dt;
  host.y += host.vy * dt;
  if (host.y > TOLERANSI) return;
  daratkan(host);
  host.jedaDarat = LOMPAT.jedaDarat;
  kabarkan(mesin, { t: 'darat' });
}
