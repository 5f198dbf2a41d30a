import './layar-live.css';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { saatGestur, teruskanGestur } from '../../../sv-game/shared/suara/gestur';
import { simpanKualitasHp } from '../../inti/katalog/game-hp';
import { cariGame } from '../../inti/katalog/katalog-game';
import { buatRuteHp } from '../../inti/rute';
import { pakaiKeadaan } from '../../inti/toko';
import type { KeadaanAplikasi } from '../../inti/toko/keadaan';
import { MemuatHp } from '../../kit/hp';
import { bukaRute, gantiRute } from '../../kit/hp/navigasi';
import { akhiriSesiLive } from '../../sambungan/live/sesi';
import { ringkasTautanTiktok } from '../../sambungan/live/tautan-tiktok';
import { TEKS_HP } from '../../teks/teks-hp';
import { pakaiPenanganKembali } from '../cangkang/kembali';
import { cobaPanggilPonsel } from '../host/jembatan-ponsel';
import {
  bacaSakelarHp,
  cekGameMain,
  cekLayarTersiar,
  cekMainDiLain,
  cekMainDiSini,
  simpanGameMain,
  simpanSakelarHp,
} from '../host/live-ponsel';
import { pakaiTataLengkap } from '../host/tata-letak';
import { daftarCipLive } from './cip';
import { pakaiGameLive } from './game-live';
import { pakaiHostLive } from './host-live';
import { mintaIzinKamera } from './kamera';
import { LaciLive, type PropsLaciLive } from './laci';
import { GelembungWajah, PanduanMulaiLive, SisiGambarLive, TombolLaci } from './panduan-mulai';
import { dengarPerintahLive } from './perintah';

/** The slices that the page is drawn from; gift counts are the drawer's alone. */
const pilihLive = (keadaan: KeadaanAplikasi) => {
  const { session, live, net, perluMasukLagi } = keadaan;
  const dunia = session?.dunia;
  return {
    game: live.game,
    namaGame: cariGame(live.game, keadaan)?.name ?? '',
    terbaca: ringkasTautanTiktok(session?.links).ok,
    tersambung: net.ws === 'on',
    perluMasukLagi,
    terlihat: dunia ? dunia.terlihat === true : undefined,
    diLain: cekMainDiLain(keadaan),
    tunda: Number(dunia?.tunda) || 0,
    tundaLewat: Number(dunia?.tundaLewat) || 0,
  };
};

type PropsLaci = Omit<PropsLaciLive, 'ao' | 'akhirSampai' | 'mulaiAt' | 'gift' | 'tenggang'>;

/** The drawer with what the store tells about the live. */
function Laci(props: PropsLaci) {
  const live = pakaiKeadaan(({ session, akhirSampai, me }) => ({
    ao: session?.akhirOtomatis,
    akhirSampai,
    mulaiAt: session?.startedAt ?? 0,
    gift: session?.stats?.gifts ?? 0,
    tenggang: me?.hp?.tenggangDetik || 30,
  }));
  return <LaciLive {...props} {...live} />;
}

function LiveBerjalan({ sesi, latar }: { sesi: string; latar: boolean }) {
  const live = pakaiKeadaan(pilihLive);
  const { game, namaGame, terbaca, tersambung } = live;
  const { tata, arah } = pakaiTataLengkap();
  const [dimulai, aturDimulai] = useState(() => cekGameMain(sesi));
  const [laciBuka, aturLaciBuka] = useState(false);
  const [wajah, aturWajah] = useState(() => bacaSakelarHp('wajah'));
  const [pesan, aturPesan] = useState('');
  const meminta = useRef(false);

  // The camera's question hides the app for a moment; the game need not notice.
  const panaskan = () => main.aturKualitas('rendah');
  const host = pakaiHostLive(sesi, game, () => meminta.current, panaskan);
  const main = pakaiGameLive(sesi, game, dimulai && host.depan && !latar);

  const putus = !tersambung || main.sambungan === 'putus';
  const jalan = live.terlihat ?? main.sambungan === 'tersambung';
  const cip = daftarCipLive({
    ...{ terbaca, putus, panas: host.panas, tunda: live.tunda, tundaLewat: live.tundaLewat },
    efekJalan: terbaca && !putus && jalan,
    masukLagi: host.masukLagi || live.perluMasukLagi,
  });

  // The line may say that the connection is gone.
  useEffect(() => {
    if (tersambung) aturPesan('');
  }, [tersambung]);

  const pertama = useRef(true);
  const pindahLatar = useEffectEvent((latar: boolean) => {
    if (dimulai) void cobaPanggilPonsel('penuh', { on: !latar });
    if (latar) aturLaciBuka(false);
  });
  useEffect(() => {
    const diam = pertama.current && !latar;
    pertama.current = false;
    if (!diam) pindahLatar(latar);
  }, [latar]);

  // The guide would tell how a broadcast starts that is running already: who comes then wants to see the game.
  const baruDibuka = useRef(true);
  const lewatiPanduan = useEffectEvent((baru: boolean) => {
    if (baru) mulaiMain();
    else if (!dimulai) gantiRute(buatRuteHp('beranda'));
  });
  useEffect(() => {
    if (live.diLain) lewatiPanduan(baruDibuka.current);
    baruDibuka.current = false;
  }, [live.diLain]);

  pakaiPenanganKembali(() => aturLaciBuka((buka) => !buka), !latar);
  const jalankan = useEffectEvent(({ suara, laci }: { suara?: boolean; laci?: boolean }) => {
    if (typeof suara === 'boolean') main.aturSuara(suara);
    if (laci) aturLaciBuka(true);
  });
  useEffect(() => dengarPerintahLive((perintah) => jalankan(perintah)), []);

  // The game hears only taps on itself, and some browsers let it begin to sound only within one.
  const bangunkanSuara = () => teruskanGestur(main.bingkai.current?.contentWindow);
  const disentuh = useEffectEvent(bangunkanSuara);
  useEffect(() => (dimulai ? saatGestur(() => disentuh()) : undefined), [dimulai]);

  function mulaiMain() {
    // First: the request for full screen uses the tap up.
    bangunkanSuara();
    aturDimulai(true);
    simpanGameMain(sesi);
    void cobaPanggilPonsel('penuh', { on: true });
    void cobaPanggilPonsel('arah', { nilai: 'tegak' });
  }

  async function gantiWajah(on: boolean) {
    aturPesan('');
    if (on) {
      meminta.current = true;
      const boleh = await mintaIzinKamera();
      meminta.current = false;
      if (!boleh) return aturPesan(TEKS_HP.izinKameraDitolak);
    }
    aturWajah(on);
    simpanSakelarHp('wajah', on);
  }
  /** The switch goes off for later lives too: a refused camera is told once. */
  function wajahGagal() {
    aturWajah(false);
    simpanSakelarHp('wajah', false);
    aturPesan(TEKS_HP.izinKameraDitolak);
  }

  const keBeranda = () => bukaRute(buatRuteHp('beranda'));
  const akhiri = async () => aturPesan(await akhiriSesiLive());
  const lebar = tata !== 'hp';
  const kelas = ['hp-live', latar && 'latar', lebar && `lebar ${arah}`].filter(Boolean).join(' ');
  return (
    <div className={kelas} inert={latar} aria-hidden={latar || undefined}>
      {lebar && <SisiGambarLive gameId={game} />}
      {main.url ? (
        <iframe
          key={main.kunci}
          ref={main.bingkai}
          title="Game"
          allow="autoplay; fullscreen; screen-wake-lock"
          sandbox="allow-scripts allow-same-origin"
          referrerPolicy="origin"
          src={main.url}
        />
      ) : (
        <div className="hp-live-tunggu">{!main.galat && <MemuatHp teks="Menyiapkan game…" />}</div>
      )}
      {dimulai && wajah && <GelembungWajah aktif={host.depan && !latar} onGagal={wajahGagal} />}
      {dimulai && (main.lewatSiap || main.galat) && (
        <div className="hp-live-kabar" role="status">
          <span>{main.galat || TEKS_HP.gameBelumTermuat}</span>
          {main.bisa && (
            <button type="button" className="btn kecil" onClick={main.cobaLagi}>
              Coba lagi
            </button>
          )}
        </div>
      )}
      {dimulai ? (
        <TombolLaci
          gameId={game}
          tanda={cip.some(({ nada }) => nada === 'awas')}
          onTekan={() => aturLaciBuka((buka) => !buka)}
        />
      ) : (
        <PanduanMulaiLive
          terbaca={terbaca}
          galat={main.galat || pesan}
          game={namaGame}
          onMulai={mulaiMain}
          onBatal={akhiri}
          milikSini={cekLayarTersiar}
          onKeluar={keBeranda}
        />
      )}
      {laciBuka && (
        <Laci
          cip={cip}
          terbaca={terbaca}
          gameId={game}
          game={namaGame}
          suara={main.suara}
          onSuara={main.aturSuara}
          komentar={main.komentar}
          onKomentar={main.aturKomentar}
          wajah={wajah}
          onWajah={gantiWajah}
          kualitas={main.kualitas}
          onKualitas={(kualitas) => {
            main.aturKualitas(kualitas);
            simpanKualitasHp(game, kualitas);
          }}
          pesan={pesan}
          onPesan={aturPesan}
          onAkhiri={akhiri}
          onTutup={() => aturLaciBuka(false)}
          onBeranda={() => {
            aturLaciBuka(false);
            keBeranda();
          }}
        />
      )}
    </div>
  );
}

export interface PropsHalamanLive {
  /** Another screen lies in front; the game goes on behind it. */
  latar?: boolean;
}

/** The running live of this phone: the game in its frame, from the start guide to the end. */
export function HalamanLive({ latar = false }: PropsHalamanLive) {
  const sesi = pakaiKeadaan(({ session }) => session?.id ?? '');
  // Behind other screens only a game goes on that this phone has to do with.
  if (latar && !cekMainDiSini()) return null;
  // Every live begins anew: with its own ticket and its own guide.
  return sesi ? <LiveBerjalan key={sesi} sesi={sesi} latar={latar} /> : <div className="hp-live" />;
}
