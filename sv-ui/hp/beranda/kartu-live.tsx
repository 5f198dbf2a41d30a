import { type ReactNode, useState } from 'react';
import { Ikon } from '../../icons';
import { formatAngka } from '../../inti/dasar/angka';
import type { InfoGame } from '../../inti/katalog/katalog-game';
import { buatRuteHp } from '../../inti/rute';
import { pakaiKeadaan } from '../../inti/toko';
import type { KeadaanAplikasi } from '../../inti/toko/keadaan';
import { GambarGameHp } from '../../kit/gambar-game';
import { PilHp } from '../../kit/hp';
import { KotakPesan } from '../../kit/hp/catatan-kecil';
import { bukaRute } from '../../kit/hp/navigasi';
import { pakaiDetik, pakaiTerputus } from '../../kit/kait';
import { akhiriSesiLive } from '../../sambungan/live/sesi';
import { TEKS_HP } from '../../teks/teks-hp';
import { bacaSakelarHp, cekLayarTersiar, cekMainDiSini, simpanSakelarHp } from '../host/live-ponsel';
import { teksLamaBerjalan } from '../live/cip';
import { kirimPerintahLive } from '../live/perintah';
import { TanyaAkhiri } from '../live/tanya-akhiri';

// The home while a live runs. Viewers may see this screen: nothing private stands here.

/** When the running live began, in the forms that `teksLamaBerjalan` reads. */
export const mulaiLive = ({ session, live }: Pick<KeadaanAplikasi, 'session' | 'live'>): number | string =>
  session?.startedAt || live.startedAt || 0;

/** How long a live has run; ticks. */
export function JamLive({ mulai }: { mulai: number | string }) {
  pakaiDetik(true);
  return <span className="angka">{teksLamaBerjalan(mulai)}</span>;
}

// ---------------------------------------------------------------- ending a live

export interface PropsAkhiriLive {
  /** What stands there until the streamer wants to end the live. */
  children?: (tanya: () => void) => ReactNode;
}

/** The red button and the question behind it. A failure is told right there: the phone shows no toasts during a live. */
export function AkhiriLive({ children }: PropsAkhiriLive) {
  const [ditanya, aturDitanya] = useState(false);
  const [galat, aturGalat] = useState('');
  const pindah = (ke: boolean) => {
    aturGalat('');
    aturDitanya(ke);
  };
  const akhiri = async () => {
    aturGalat('');
    aturGalat(await akhiriSesiLive());
  };
  const tanya = () => pindah(true);
  if (ditanya) {
    return (
      <TanyaAkhiri kelas="hp-akhiri" onBatal={() => pindah(false)} onAkhiri={akhiri}>
        {galat && (
          <KotakPesan nada="awas" role="status">
            {galat}
          </KotakPesan>
        )}
      </TanyaAkhiri>
    );
  }
  if (children) return children(tanya);
  return (
    <button type="button" className="btn bahaya" onClick={tanya}>
      <Ikon name="henti" size={18} />
      {TEKS_HP.akhiriLive}
    </button>
  );
}

// ---------------------------------------------------------------- the running live

/** The controls that streamers reach for most, acting on the game that runs behind the home. */
function KendaliCepat({ onAkhiri }: { onAkhiri: () => void }) {
  const [suara, aturSuara] = useState(() => bacaSakelarHp('suara'));
  const bukaLaci = () => {
    kirimPerintahLive({ laci: true });
    bukaRute(buatRuteHp('live'));
  };
  const gantiSuara = () => {
    aturSuara(!suara);
    simpanSakelarHp('suara', !suara);
    kirimPerintahLive({ suara: !suara });
  };
  return (
    <div className="hp-kendali-cepat">
      <button type="button" className="btn" onClick={bukaLaci}>
        <Ikon name="pengaturan" size={20} />
        {TEKS_HP.kontrolLive}
      </button>
      {/* It would only silence this phone's next live. */}
      {cekMainDiSini() && (
        <button type="button" className="btn" aria-pressed={suara} onClick={gantiSuara}>
          <Ikon name={suara ? 'suara' : 'bisu'} size={20} />
          {suara ? TEKS_HP.suaraNyala : TEKS_HP.suaraMati}
        </button>
      )}
      <button type="button" className="btn bahaya" onClick={onAkhiri}>
        <Ikon name="henti" size={20} />
        {TEKS_HP.akhiriLive}
      </button>
    </div>
  );
}

export interface PropsGambarTersiar {
  game: InfoGame | null;
}

export const GambarTersiar = ({ game }: PropsGambarTersiar) => (
  <div className="hp-mulai-gambar">
    {game ? <GambarGameHp g={game} /> : <span className="hp-gambar-game" />}
    <PilHp nada="live" titik>
      {TEKS_HP.sedangTersiar}
    </PilHp>
  </div>
);

export interface PropsKartuModeAman {
  game: InfoGame | null;
  /** The live was started from a phone. */
  sesiHp: boolean;
}

export function KartuModeAman({ game, sesiHp }: PropsKartuModeAman) {
  const tersiar = cekLayarTersiar();
  const tenggang = pakaiKeadaan(({ me }) => me?.hp?.tenggangDetik || undefined);
  return (
    <section className="hp-kartu hp-mulai-live ada-gambar">
      <GambarTersiar game={game} />
      <div className="hp-mulai-isi">
        <div>
          <h2>{sesiHp ? TEKS_HP.gameBerjalan(game?.name ?? 'Game') : TEKS_HP.berandaLivePc}</h2>
          <p className="redup">{tersiar ? TEKS_HP.layarTersiar : TEKS_HP.berandaLivePcIsi}</p>
        </div>
        {sesiHp && (
          <>
            <a className="btn utama besar" href={buatRuteHp('live')}>
              <Ikon name="sedang-live" size={22} />
              {TEKS_HP.kembaliKeLive}
            </a>
            <AkhiriLive>{(tanya) => <KendaliCepat onAkhiri={tanya} />}</AkhiriLive>
            {tersiar && <small className="redup">{TEKS_HP.giftDiputarNanti(tenggang)}</small>}
          </>
        )}
      </div>
    </section>
  );
}

// ---------------------------------------------------------------- its numbers

export interface PropsAngkaLive {
  /** Effects that wait for the streamer's return. */
  tunda?: boolean;
}

/** Gifts, viewers and length of the running live, and that they stand still while the service is out of reach. */
export function AngkaLive({ tunda = false }: PropsAngkaLive) {
  const terputus = pakaiTerputus();
  const { gift, viewers, mulai, menunggu } = pakaiKeadaan((keadaan) => ({
    gift: keadaan.session?.stats?.gifts ?? 0,
    viewers: keadaan.viewers,
    mulai: mulaiLive(keadaan),
    menunggu: Number(keadaan.session?.dunia?.tunda) || 0,
  }));
  const penonton = typeof viewers === 'number' && Number.isFinite(viewers) ? formatAngka(viewers) : '–';
  const ubin: [angka: ReactNode, label: string][] = [
    [formatAngka(gift), TEKS_HP.liveIniGift],
    [penonton, TEKS_HP.liveIniPenonton],
    [<JamLive key="jam" mulai={mulai} />, TEKS_HP.liveIniLama],
  ];
  if (tunda) ubin.push([formatAngka(menunggu), TEKS_HP.liveIniTunda]);
  return (
    <>
      <dl className="hp-angka-live">
        {ubin.map(([angka, label]) => (
          <div key={label}>
            <dt>{label}</dt>
            <dd className="angka">{angka}</dd>
          </div>
        ))}
      </dl>
      {terputus && (
        <KotakPesan nada="awas" role="status">
          {TEKS_HP.cipPutus}
        </KotakPesan>
      )}
    </>
  );
}

export const KartuLiveIni = ({ sesiHp }: { sesiHp: boolean }) => (
  <section className="hp-kartu" aria-label={TEKS_HP.liveIni}>
    <div className="hp-bagian-kepala">
      <h2>{TEKS_HP.liveIni}</h2>
      <small>{TEKS_HP.liveIniAman}</small>
    </div>
    <AngkaLive tunda={sesiHp} />
  </section>
);

/** What the home leaves out while viewers may see it. Of a live from another device they see that one. */
export const InfoModeAman = () => (
  <section className="hp-kartu hp-info-aman" aria-label={TEKS_HP.amanMenyala}>
    <span className="hp-baris-ikon">
      <Ikon name="sembunyikan" size={20} />
    </span>
    <div>
      <h2>{TEKS_HP.amanMenyala}</h2>
      <p>{cekLayarTersiar() ? TEKS_HP.amanIsi : TEKS_HP.amanIsiPc}</p>
      <ul className="hp-daftar">
        {TEKS_HP.amanDaftar.map((isi) => (
          <li key={isi}>
            <Ikon name="sembunyikan" size={16} />
            {isi}
          </li>
        ))}
      </ul>
    </div>
  </section>
);
