/*
 * Shows the home screen in one of two layouts: the ordinary one for starting a live, and a reduced
 * one while a live runs. LayarBerandaHp takes a slice of the store, settles which game is meant
 * and hands the same props to whichever layout applies. The message and the reference to the main
 * element are held above both layouts, so they outlast the switch between them.
 */
import './beranda.css';
import { type ReactNode, type RefObject, useEffect, useRef, useState } from 'react';
import { Maskot, type PoseMaskot } from '../../icons';
import { daftarGameHp, gameHpTerpilih, gamePengendaliRoblox, layananHpAda } from '../../inti/katalog/game-hp';
import { buatRuteHp } from '../../inti/rute';
import { ambilKeadaan, pakaiKeadaan } from '../../inti/toko';
import type { KeadaanAplikasi } from '../../inti/toko/keadaan';
import { KepalaHp, PilHp } from '../../kit/hp';
import { KotakPesan } from '../../kit/hp/catatan-kecil';
import { gantiRute } from '../../kit/hp/navigasi';
import { ringkasAkun } from '../../sambungan/akun/ringkasan-akun';
import { TEKS_HP } from '../../teks/teks-hp';
import { fiturSedangLiveAktif } from '../akun/privasi';
import { bukaTautanLuar } from '../host/jembatan-ponsel';
import { asalSesi, cekKendaliHp, cekSesiJalan } from '../host/live-ponsel';
import { pakaiTata } from '../host/tata-letak';
import { aplikasiHpTerbaru, HALAMAN_UNDUH_HP } from '../kabar/apk';
import { BannerGameBeranda } from '../kabar/banner';
import { namaSapaan } from '../laporan/teks';
import { jawabanGameSeluler } from '../masuk/tanda-hp';
import { pakaiStatusPonsel } from '../perangkat/status-ponsel';
import { KartuLiveRoblox, KartuMulaiRoblox } from '../roblox/kartu-roblox';
import { BagianSedangLiveBeranda, CipTiktokHp, KartuLiveTerakhir, KartuPengumuman } from './kartu-kabar';
import { InfoModeAman, JamLive, KartuLiveIni, KartuModeAman, mulaiLive } from './kartu-live';
import { KartuMulaiHp } from './kartu-mulai';
import { BagianFiturHp } from './kisi-fitur';

/**
 * The origin of the session counts only while it runs, so sesiHp is never true without siaran.
 */
const pilihBeranda = (keadaan: KeadaanAplikasi) => {
  const { me, live, hpApk } = keadaan;
  const siaran = cekSesiJalan(keadaan);
  return {
    me,
    hpApk,
    siaran,
    sesiHp: siaran && asalSesi(keadaan) === 'hp',
    pengendali: cekKendaliHp(keadaan),
    gameLive: live.game,
    mulai: mulaiLive(keadaan),
  };
};

/**
 * Derived from the selector, so a field added there reaches both layouts without being declared
 * again.
 */
type PropsTata = ReturnType<typeof pilihBeranda> & {
  /** The game shown, "" for none. */
  gameId: string;
  pad: boolean;
  pesan: string;
  setPesan: (pesan: string) => void;
  layar: RefObject<HTMLElement | null>;
};

/**
 * A default applies to undefined only, so a caller with a possibly empty address has to turn ""
 * into undefined to get the general download page.
 */
const Unduh = ({ alamat = HALAMAN_UNDUH_HP, utama = false }) => (
  <button type="button" className={`btn kecil ${utama ? 'utama' : ''}`} onClick={() => void bukaTautanLuar(alamat)}>
    {TEKS_HP.bukaHalamanUnduh}
  </button>
);

interface PropsKabarKecil {
  pose?: PoseMaskot;
  judul: string;
  children?: ReactNode;
}

const KabarKecil = ({ pose, judul, children }: PropsKabarKecil) => (
  <section className="hp-kartu hp-kabar-kecil" aria-label={judul}>
    {pose && <Maskot pose={pose} size={56} alt="" />}
    <div>
      <b>{judul}</b>
      {children}
    </div>
  </section>
);

/** Why no live can start from this phone, whatever the start card says. */
function KabarBelumBisa({ me }: Pick<KeadaanAplikasi, 'me'>) {
  // This check comes first: where the service is not available at all, the update button of the
  // second notice is not offered.
  if (!layananHpAda(me)) return <KabarKecil pose="menunggu" judul={TEKS_HP.hpBelumTersedia} />;
  if (aplikasiHpTerbaru(me)) return null;
  return (
    <KabarKecil pose="ide" judul={TEKS_HP.perbaruiAplikasi}>
      <Unduh utama />
    </KabarKecil>
  );
}

function MulaiRoblox({ game, pad }: { game: Parameters<typeof KartuMulaiRoblox>[0]['game']; pad: boolean }) {
  // The hook sits in a component of its own so that it runs only while the Roblox card is shown;
  // TataBiasa could not call it inside a condition without breaking React's rules for hooks.
  const status = pakaiStatusPonsel();
  return <KartuMulaiRoblox game={game} status={status} gameSeluler={jawabanGameSeluler()} pad={pad} />;
}

function TataBiasa({ me, hpApk, gameId, pad, pesan, setPesan, layar }: PropsTata) {
  // An empty display name falls back to the name in the account summary. If nothing remains to
  // greet, sapaan is empty too: the wide header then says "Beranda" and the phone leaves the
  // greeting out.
  const nama = namaSapaan(me?.account?.display_name || ringkasAkun({ me }).name);
  const sapaan = nama && TEKS_HP.sapa(nama);
  // No game chosen, or an id that is not in the list, gives null, and the general start card is
  // shown instead of the Roblox one.
  const game = daftarGameHp(ambilKeadaan()).find(({ id }) => id === gameId) ?? null;
  return (
    <>
      <KepalaHp gaya={pad ? 'utama' : 'merek'} judul={pad && (sapaan || 'Beranda')} kanan={<CipTiktokHp />} />
      <main className="hp-isi hp-beranda" ref={layar}>
        {!pad && <h1 className="sr-only">Beranda</h1>}
        {!pad && sapaan && <p className="hp-sapaan">{sapaan}</p>}
        <div className="hp-kolom">
          <KabarBelumBisa me={me} />
          {game && gamePengendaliRoblox(game.id) ? (
            <MulaiRoblox game={game} pad={pad} />
          ) : (
            <KartuMulaiHp {...{ game, pesan, setPesan, pad }} />
          )}
        </div>
        <div className="hp-kolom">
          <BagianFiturHp gameId={gameId} siaran={false} sesiHp={false} pad={pad} />
        </div>
        <div className="hp-kolom">
          {fiturSedangLiveAktif(me) && <BagianSedangLiveBeranda pad={pad} />}
          <div className="hp-tumpukan">
            <KartuLiveTerakhir pad={pad} />
            <KartuPengumuman />
            <BannerGameBeranda />
            {hpApk?.baru && (
              <KabarKecil judul={TEKS_HP.versiBaru}>
                <Unduh alamat={hpApk.url || undefined} />
              </KabarKecil>
            )}
          </div>
        </div>
      </main>
    </>
  );
}

/** While a live runs viewers may see this screen: no account, no past, no other streamers. */
function TataAman({ sesiHp, pengendali, mulai, gameId, pad, pesan, layar }: PropsTata) {
  // Here the id is that of the running live's game. If the list does not have it, null leads to
  // the general safe mode card.
  const game = daftarGameHp(ambilKeadaan()).find(({ id }) => id === gameId) ?? null;
  const cip = (
    <span className="jajar">
      <PilHp nada="live" titik>
        LIVE <JamLive mulai={mulai} />
      </PilHp>
      <PilHp nada="info">{TEKS_HP.modeAman}</PilHp>
    </span>
  );
  // The Roblox card needs a known game, control from this phone and a Roblox game; if one of them
  // is absent, the safe mode card takes its place. A message set before the live began is shown
  // above either card, and the third column exists on wider layouts only.
  return (
    <>
      <KepalaHp gaya={pad ? 'utama' : 'merek'} judul={pad && 'Beranda'} kabar={false} kanan={cip} />
      <main className="hp-isi hp-beranda aman" ref={layar}>
        {!pad && <h1 className="sr-only">Beranda</h1>}
        <div className="hp-kolom">
          {pesan && (
            <KotakPesan nada="awas" role="status">
              {pesan}
            </KotakPesan>
          )}
          {game && pengendali && gamePengendaliRoblox(game.id) ? (
            <KartuLiveRoblox game={game} />
          ) : (
            <KartuModeAman game={game} sesiHp={sesiHp} />
          )}
        </div>
        <div className="hp-kolom">
          <BagianFiturHp gameId={gameId} siaran sesiHp={sesiHp} pad={pad} />
        </div>
        {pad && (
          <div className="hp-kolom">
            <KartuLiveIni sesiHp={sesiHp} />
            <InfoModeAman />
          </div>
        )}
      </main>
    </>
  );
}

/** The middle tab leads here: its address shows the start card once, then becomes the home's own. */
function pakaiFokusMulai(fokus: string, layar: RefObject<HTMLElement | null>): void {
  useEffect(() => {
    // Once the address has been replaced below, fokus is no longer "mulai", so the run that
    // follows stops here.
    if (fokus !== 'mulai') return;
    // The card and its button are found by their class names, so renaming those in the cards or
    // the styles would silently stop the scrolling and focusing.
    const kartu = layar.current?.querySelector('.hp-mulai-live');
    const tombol = kartu?.querySelector<HTMLElement>('.btn.besar');
    (tombol ?? kartu)?.scrollIntoView({ block: 'center', behavior: 'smooth' });
    // Focusing normally scrolls at once, which would cut off the smooth scroll started just
    // before.
    tombol?.focus({ preventScroll: true });
    // Done even when no card was found, so that the same tab can ask again later: without the
    // change of fokus the effect would not run a second time.
    gantiRute(buatRuteHp('beranda'));
  }, [fokus, layar]);
}

export interface PropsLayarBerandaHp {
  fokus?: 'mulai' | '';
}

/** The phone app's hub: starts a live, or leads back into the running one. */
export function LayarBerandaHp({ fokus = '' }: PropsLayarBerandaHp) {
  const beranda = pakaiKeadaan(pilihBeranda);
  // True for every layout except the phone's own, so both tablet widths count as pad.
  const pad = pakaiTata() !== 'hp';
  // Kept here because the switch of layout unmounts everything below: a message set by the start
  // card can still be read once the live layout has replaced it.
  const [pesan, setPesan] = useState('');
  const layar = useRef<HTMLElement>(null);
  pakaiFokusMulai(fokus, layar);
  // While a live runs its own game counts, even if another one is selected on this phone.
  const gameId = beranda.siaran ? beranda.gameLive : gameHpTerpilih();
  const Tata = beranda.siaran ? TataAman : TataBiasa;
  return <Tata {...beranda} {...{ gameId, pad, pesan, setPesan, layar }} />;
}
