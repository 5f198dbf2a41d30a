/*
 * Announces a live to the phone host when the hook mounts and turns the host's events into three
 * flags for the screen. Every return to the front announces it again and checks the connection to
 * the service. Unmounting only removes the listeners: the host leaves its live mode through
 * `lepasLiveHost`.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { alamatApi } from '../../inti/api';
import { muatUlangAkun } from '../../sambungan/akun/catatan-akun';
import { cekSambunganLayanan } from '../../sambungan/soket';
import { cobaPanggilPonsel, dengarPonsel } from '../host/jembatan-ponsel';
import { buatUrlDetak, cekGameMain, jedaDetakMs } from '../host/live-ponsel';

const TERMAL_PANAS = 3;

export interface HostLive {
  /** The app is in front. */
  depan: boolean;
  panas: boolean;
  /** The sign-in has to be renewed after the live. */
  masukLagi: boolean;
}

/** Keeps the phone host in its live mode and hears how the phone is doing. */
export function pakaiHostLive(
  sesi: string,
  game: string,
  abaikanLatar: () => boolean,
  saatPanas: () => void,
): HostLive {
  const [depan, aturDepan] = useState(true);
  const [panas, aturPanas] = useState(false);
  const [masukLagi, aturMasukLagi] = useState(false);

  const mulai = useEffectEvent(() => {
    const detak = { url: buatUrlDetak(alamatApi, sesi), tiapMs: jedaDetakMs };
    void cobaPanggilPonsel('mulaiLive', { sesi, game, detak });
  });
  const pindah = useEffectEvent((kini: boolean) => {
    // `abaikanLatar` can veto only the way to the back; a return to the front is always taken.
    if (!kini && abaikanLatar()) return;
    aturDepan(kini);
    if (!kini) return;
    cekSambunganLayanan();
    mulai();
  });
  const memanas = useEffectEvent(() => {
    // Stays set while the hook is mounted, whereas `saatPanas` runs again with every hot report.
    aturPanas(true);
    saatPanas();
  });
  useEffect(() => {
    mulai();
    void cobaPanggilPonsel('layarMenyala', { on: true });
    if (cekGameMain(sesi)) void cobaPanggilPonsel('penuh', { on: true });
    const lepas = [
      dengarPonsel('latar', ({ depan }) => pindah(depan !== false)),
      dengarPonsel('termal', ({ status = 0 }) => status >= TERMAL_PANAS && memanas()),
      dengarPonsel('detak', ({ ok, kode }) => {
        // A good heartbeat withdraws the request to sign in again; failures with other codes leave
        // the flag as it is.
        if (ok) aturMasukLagi(false);
        else if (kode === 'perlu_masuk_lagi') aturMasukLagi(true);
        else if (kode === 'sesi_tidak_ada') muatUlangAkun().catch(() => {});
      }),
    ];
    return () => {
      for (const satu of lepas) satu();
    };
  }, [sesi]);
  return { depan, panas, masukLagi };
}
