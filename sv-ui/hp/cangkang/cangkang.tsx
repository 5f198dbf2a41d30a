/*
 * Frames the whole phone app: it combines sign-in state, route and running live to decide what is
 * on screen. The store slice goes to the route hook, whose route then drives secrecy, scrolling,
 * preloading and navigation. The hooks all run before the first early return, as React needs the
 * same hooks in each render. After that the order matters: sign-in gates, a pending redirect, the
 * wait for a secret screen, and last the screen itself.
 */
import './cangkang.css';
import { type ReactNode, useEffect } from 'react';
import type { RuteHp } from '../../inti/rute';
import { tabBilahAktif, tabelLayarHp, tabRelAktif } from '../../inti/rute';
import { ambilKeadaan, pakaiKeadaan, ubahKeadaan } from '../../inti/toko';
import type { KeadaanAplikasi } from '../../inti/toko/keadaan';
import { BilahBawahHp, KonteksTombolKabar, MemuatHp, RelSampingHp } from '../../kit/hp';
import { asalSesi, cekSesiJalan } from '../../sambungan/live/sesi-hp';
import { cobaPanggilPonsel } from '../host/jembatan-ponsel';
import { pakaiLayarRahasia } from '../host/ponsel/layar-rahasia';
import { pakaiTata } from '../host/tata-letak';
import { muatIntiMasuk } from '../masuk/masuk-hp';
import { HalamanLive, TombolKabar } from './daftar-layar';
import { DaftarToastHp } from './daftar-toast';
import { GerbangLuringHp, GerbangMemuatHp } from './gerbang';
import { pakaiGulirLayar } from './gulir';
import { pakaiArahRute } from './pengalihan';
import { Penjaga } from './penjaga';
import { PilihLayar } from './pilih-layar';

/** ms */
const JEDA_MUAT_KABAR = 900_000;

/**
 * diketahui stays false for "checking" and "offline", where it is still open whether someone is
 * signed in. Without a session sesi is "".
 */
const pilihKeadaan = (keadaan: KeadaanAplikasi) => {
  const { auth, session } = keadaan;
  const jalan = cekSesiJalan(keadaan);
  return {
    auth,
    diketahui: auth === 'in' || auth === 'out',
    masuk: auth === 'in',
    sesi: session?.id ?? '',
    jalan,
    sesiHp: jalan && asalSesi(keadaan) === 'hp',
  };
};

/** New games and announcements, while no live runs. */
function pakaiKabarPublik(aktif: boolean): void {
  // Loads at once and then every 15 minutes (900,000 ms). The start of a live turns aktif off,
  // which clears the timer; a failed load is dropped and the next turn tries again.
  useEffect(() => {
    if (!aktif) return;
    const muat = () =>
      import('../kabar').then(({ muatKabarPublik }) => muatKabarPublik({ pengumuman: true })).catch(() => {});
    void muat();
    const ulang = setInterval(muat, JEDA_MUAT_KABAR);
    return () => clearInterval(ulang);
  }, [aktif]);
}

/** Asks the phone host at every sign-in whether a newer app is there. */
function pakaiPeriksaApk(masuk: boolean): void {
  useEffect(() => {
    // The live is read at this moment and is not a dependency, so its start or end does not set
    // off a check.
    if (!masuk || cekSesiJalan(ambilKeadaan())) return;
    void cobaPanggilPonsel('periksaApk').then((hpApk) => hpApk && ubahKeadaan({ hpApk }));
  }, [masuk]);
}

/** While the streamer looks for the code, the app can get what comes after it. */
function pakaiMuatAwal(aktif: boolean): void {
  useEffect(() => {
    // Only a head start, so a failure is ignored here.
    if (aktif) muatIntiMasuk().catch(() => {});
  }, [aktif]);
}

/** One place in the app; the feature menu lies over the home screen. */
const tempatRute = ({ layar, id, tab }: RuteHp): string =>
  [layar === 'lainnya' ? 'beranda' : layar, id, tab].filter(Boolean).join(' ');

/**
 * The end report is secret only with rinci exactly true; an absent value does not count.
 */
const layarRahasia = ({ layar, rinci }: RuteHp): boolean =>
  tabelLayarHp[layar].rahasia || (layar === 'selesai' && rinci === true);

/** The phone app: follows the address and shows its screen between the navigation and a running live. */
export function CangkangHp() {
  const { auth, ...keadaan } = pakaiKeadaan(pilihKeadaan);
  const { masuk, jalan, sesiHp } = keadaan;
  const tata = pakaiTata();
  const { rute, pindah } = pakaiArahRute(keadaan);
  // During a redirect the route is about to be left, so secrecy is not asked for on its behalf.
  const terlihat = pakaiLayarRahasia(!pindah && layarRahasia(rute));
  // A game "x" on tab "atur" gives "game x atur". The feature menu gives "beranda", so opening it
  // does not count as going to another place.
  const tempat = tempatRute(rute);
  pakaiGulirLayar(tempat);
  pakaiKabarPublik(masuk && !jalan);
  pakaiPeriksaApk(masuk);
  pakaiMuatAwal(rute.layar === 'kode');

  // The live page stays mounted on every route while a live from this phone runs; latar tells it
  // that another screen, or a redirect, is in front.
  const bingkai = (kelas: string, isi: ReactNode) => (
    <div className={`hp-app ${kelas}`}>
      {/* Always the first child of the same element, so that no navigation ever loads the game again. */}
      {sesiHp && (
        <Penjaga>
          <HalamanLive latar={pindah || rute.layar !== 'live'} />
        </Penjaga>
      )}
      {isi}
    </div>
  );

  if (auth === 'checking')
    return (
      <div className="hp-app">
        <GerbangMemuatHp />
      </div>
    );
  if (auth === 'offline')
    return (
      <div className="hp-app">
        <GerbangLuringHp />
      </div>
    );
  // Even with nothing to show, the frame is kept so that the live page is not unmounted for the
  // length of a redirect.
  if (pindah) return bingkai('', null);
  if (!terlihat) return bingkai(`layar-${rute.layar} hp-tunggu-rahasia`, <MemuatHp />);

  // The phone layout can have only the bottom bar and the others only the side rail; null means
  // that the route shows no navigation.
  const bilah = tata === 'hp' ? tabBilahAktif(rute) : null;
  const rel = tata === 'hp' ? null : tabRelAktif(rute, { masuk });
  const kelas = [
    `layar-${rute.layar}`,
    bilah !== null && 'ada-bilah',
    rel !== null && 'ada-rail',
    tata === 'pad-lebar' && 'dua-panel',
    sesiHp && 'ada-live-hp',
  ];
  return bingkai(
    kelas.filter(Boolean).join(' '),
    <KonteksTombolKabar value={TombolKabar}>
      <Penjaga tempat={tempat}>
        <PilihLayar rute={rute} tata={tata} />
      </Penjaga>
      {bilah !== null && <BilahBawahHp aktif={bilah} />}
      {rel !== null && <RelSampingHp aktif={rel} />}
      <DaftarToastHp />
    </KonteksTombolKabar>,
  );
}
