import type { Page } from 'playwright-core';
import { buatKlien } from '../../uji/klien';

/** Signs in, starts a live and opens the phone page where the game of this live is already playing. */
export async function bukaLiveHp(hal: Page, asal: string) {
  const klien = await buatKlien(asal);
  const { sesi } = await klien.mulaiLive();
  const simpanan = {
    sv_refresh: JSON.stringify(klien.masuk.refresh),
    sv_hp_siap: '1',
    sv_hp_sesi: sesi,
    sv_hp_main: sesi,
  };
  await hal.addInitScript((isi) => {
    if (!localStorage.getItem('sv_refresh'))
      for (const [nama, nilai] of Object.entries(isi)) localStorage.setItem(nama, nilai);
  }, simpanan);
  await hal.goto(`${asal}/hp.html#/hp/live`);
  return klien;
}
