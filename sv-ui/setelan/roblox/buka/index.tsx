/*
 * Lays out the page where a streamer opens a Roblox game, links it to the account and sets its
 * rules. The game id picks the module `K`, which loads the settings and is handed on to the cards;
 * those that edit get `data` together with `simpan`. Without data only the rules and music cards
 * give way to a notice, so opening, linking and the how-to-play text work regardless.
 */
import { KepalaHalaman } from '../../../kit';
import { pilihSapaan } from '../../../teks/sapaan';
import { BagianKartu } from '../../kartu';
import type { PropsGame } from '../../rute/halaman';
import { BarisStatusSimpan, BelumAda, DaftarKalimat, KartuCaraMain } from '../bagian';
import { pakaiSetelanRoblox } from '../dokumen';
import { cariEtalase, modulRobloxUntuk } from '../game';
import type { ModulUmum } from '../ikat';
import { AturanLombaRoblox, judulAturan } from './aturan';
import { caraMainLomba } from './cara-main';
import { HeroGameRoblox } from './hero';
import { KartuMusikLatar, punyaMusik } from './musik';
import { KartuSambungRoblox } from './sambung';

/**
 * The last step speaks of the cart, which fits because the page shows this card for `gerobak`
 * alone, and only as long as that game has no play link.
 */
const KartuCobaSebelumTerbit = ({ K: { NAMA } }: { K: ModulUmum }) => (
  <BagianKartu ikon="play" judul="Coba sebelum terbit">
    <DaftarKalimat
      bernomor
      butir={[
        `Buka place ${NAMA} di Roblox Studio (Game Settings › Security › Allow HTTP Requests menyala), lalu tekan Play.`,
        'Di layar game muncul kartu **Sambungkan ke Sorvani**: klik / tekan **K** untuk melihat kode 6 angka, lalu ketik di kartu **Sambungkan game Roblox** di atas.',
        `Mulai live ${NAMA} dari aplikasi: gift, like, follow, share, dan komentar penonton langsung masuk ke gerobak.`,
      ]}
    />
  </BagianKartu>
);

export function HalamanBukaGameRoblox({ game }: PropsGame) {
  const K = modulRobloxUntuk(game.id);
  const { data, galat, status, simpan } = pakaiSetelanRoblox(K);
  // Goes into the subtitle: `sultanbola` is played in rounds, the others are called races.
  const diatur = K.GAME === 'sultanbola' ? 'babaknya' : 'lombanya';
  // The music card needs both a module with a music table and a document that holds `musik`; the
  // check on `K` also narrows its type for the card. `caraMainLomba` accepts missing data and then
  // describes the game by its defaults.
  return (
    <div className="sk-halaman rb-halaman">
      <KepalaHalaman
        crumb={`${game.name} › Permainan › Buka game & aturan`}
        title="Buka game & aturan"
        sub={pilihSapaan(
          `Buka ${K.NAMA} di Roblox, sambungkan ke live Anda dengan kode dari layar game, lalu atur ${diatur}.`,
        )}
      />
      <HeroGameRoblox
        K={K}
        judul={game.name}
        kartu={cariEtalase(game.id) ?? {}}
        linkHalaman={K.linkHalaman()}
        catatan="Game masih privat: hanya akun Roblox pemilik yang bisa masuk. Pastikan aplikasi Roblox terpasang di PC yang dipakai siaran."
      />
      <KartuSambungRoblox K={K} />
      {K.GAME === 'gerobak' && !K.linkMain() && <KartuCobaSebelumTerbit K={K} />}
      {data ? (
        <>
          <AturanLombaRoblox K={K} data={data} simpan={simpan} />
          {punyaMusik(K) && data.aturan.musik && <KartuMusikLatar K={K} musik={data.aturan.musik} simpan={simpan} />}
          <BarisStatusSimpan status={status} />
        </>
      ) : (
        <BagianKartu ikon="sliders" judul={judulAturan(K)}>
          <BelumAda galat={galat} />
        </BagianKartu>
      )}
      <KartuCaraMain butir={caraMainLomba(K.GAME, data)} />
    </div>
  );
}
