/*
 * Draws the settings page for the gift ladder of the two-team race, with the free ways to take
 * part and a test section below it. The page reads one game's settings from the store, derives the
 * race rules from them and hands those rules down as props. Edits take the way back through
 * ubahDuaKubu: a callback receives the rules, returns just the fields that change, and the page
 * shows the outcome once the store delivers it. Until the settings are there, a placeholder stands
 * in for the three sections.
 */
import './dua-kubu.css';
import { type AturanDuaKubu, RENTANG_TAHAN, tingkatDuaKubu } from '../../../sv-game/shared/dua-kubu';
import { KIND_TINGKAT } from '../../../sv-game/shared/lomba';
import { samaIsi } from '../../inti/dasar/banding';
import { InputAngka, KepalaHalaman, TombolYakin } from '../../kit';
import { pilihSapaan } from '../../teks/sapaan';
import { batasIsian } from '../aturan/ikat';
import { BilahBawaanAdmin } from '../bersama/bawaan-admin';
import { BelumDimuat } from '../bersama/belum-dimuat';
import { pakaiLompatBagian } from '../bersama/lompat';
import { BagianKartu } from '../kartu';
import { EditorPapanGift, WARNA_PAPAN_BIRU } from '../papan';
import type { PropsGameRute } from '../rute/halaman';
import { pakaiSetelanGame } from '../toko';
import { PilKhususAdmin } from './cara-main';
import { BagianGratisDuaKubu } from './gratis';
import { pakaiDuaKubuKhususAdmin } from './mode';
import {
  ambilAturanDuaKubu,
  barisTingkatDuaKubu,
  bawaanDuaKubuGame,
  type PropsLomba,
  teksEfekTingkatDuaKubu,
  teksTimDuaKubu,
  ubahDuaKubu,
} from './model';
import { UjiGiftDuaKubu, ujiDuaKubu } from './uji';

/**
 * Sub-route names on the left, element ids on the right; gift and tangga lead to the same block.
 * The ids dk-gratis and dk-donasi are typed out again as literals in gratis.tsx, so a rename must
 * be made in both places or the jump finds no target.
 */
const BAGIAN_DUA_KUBU = {
  gift: 'dk-tangga',
  tangga: 'dk-tangga',
  gratis: 'dk-gratis',
  donasi: 'dk-donasi',
  coba: 'dk-coba',
};

/**
 * The index counts from zero while the label counts from one: index 2 edits tahan[2] and reads
 * "tingkat 3". The commit uses with(), which copies the array instead of writing into the one it
 * was given, and throws a RangeError for an index outside it.
 */
const IsianTahan = ({ gameId, indeks, detik }: PropsLomba & { indeks: number; detik: number }) => (
  <>
    <InputAngka
      id={`dkTahan_${gameId}_${indeks}`}
      label={`Tahan lawan tingkat ${indeks + 1}`}
      belakang="dtk"
      {...batasIsian(RENTANG_TAHAN)}
      value={detik}
      onCommit={(baru) =>
        ubahDuaKubu(gameId, ({ tangga }) => ({ tangga: { ...tangga, tahan: tangga.tahan.with(indeks, baru) } }))
      }
    />
    <small className="sk-sub">{detik > 0 ? 'dorong + tahan lawan' : 'tahan 0 = dorong saja'}</small>
  </>
);

/**
 * Two lookups here use different bases. The editor hands over a zero-based row i, but
 * tingkatDuaKubu answers with a tier counted from 1, hence the minus one: tier 3 is baris[2]. A
 * test from the ladder sends the team's first kind for whichever row was pressed, and it is the
 * coin price that differs.
 */
function TanggaDuaKubu({ gameId, aturan, simpan }: PropsLomba & { aturan: AturanDuaKubu; simpan: string }) {
  // Both teams share this one array, so names, distances and hold times are the same on either
  // side; the gifts are what can differ.
  const baris = barisTingkatDuaKubu(gameId, aturan.tangga, aturan.mKoin);
  return (
    <div id={BAGIAN_DUA_KUBU.tangga} className="sk-halaman dk-tangga">
      <EditorPapanGift
        gid={gameId}
        papan={aturan.tangga}
        katalog={{ maju: baris, mundur: baris }}
        namaTim={{ maju: teksTimDuaKubu(gameId, 'maju'), mundur: teksTimDuaKubu(gameId, 'mundur') }}
        efek={(_, i) => teksEfekTingkatDuaKubu(baris[i])}
        aksiKoin={(_, koin) => baris[tingkatDuaKubu(koin, aturan.tangga) - 1].nama}
        warna={WARNA_PAPAN_BIRU}
        simpan={simpan}
        ekstra={(i) => <IsianTahan gameId={gameId} indeks={i} detik={baris[i].tahan} />}
        onUbah={(ubah) =>
          ubahDuaKubu(gameId, ({ tangga }) => {
            // The editor returns a changed ladder, but just coins and gifts are taken from it. The
            // hold times come from the ladder passed to the callback, so an edit on the board
            // cannot overwrite a value set through IsianTahan.
            const { koin, gift } = ubah(tangga);
            return { tangga: { ...tangga, koin, gift } };
          })
        }
        onCoba={(sisi, i) => void ujiDuaKubu(gameId).aksi(KIND_TINGKAT[sisi][0], 1, baris[i].koin)}
      />
      <small className="sk-sub">Tingkat dengan tahan lebih dari 0 juga menahan pelari lawan selama sekian detik.</small>
    </div>
  );
}

export function HalamanAksiGameDuaKubu({ gameId, game, route }: PropsLomba & PropsGameRute) {
  const { data, error, simpan } = pakaiSetelanGame(gameId);
  const khususAdmin = pakaiDuaKubuKhususAdmin();
  pakaiLompatBagian(route.sub, BAGIAN_DUA_KUBU);
  const aturan = ambilAturanDuaKubu(data);
  // This ladder is both what the current one is compared with and what the reset writes. The
  // comparison is by content, so the reset button goes away once the two match, also when they
  // were made equal by hand.
  const bawaan = bawaanDuaKubuGame(gameId).tangga;
  return (
    <div className="sk-halaman">
      <KepalaHalaman
        crumb={`${game.name} › Permainan › Aksi game`}
        title="Tangga gift Dua Kubu"
        sub={pilihSapaan(
          'Koin tiap tingkat Anda atur sendiri. Model aksi sama untuk dua tim; satu aksi satu gift per tim. Gift di papan = pengirimnya masuk tim itu (kapan saja, juga pindah) dan aksi tingkat itu jalan. Berlaku langsung, juga saat live.',
        )}
      >
        {khususAdmin && <PilKhususAdmin />}
        {data && !samaIsi(aturan.tangga, bawaan) && (
          <TombolYakin
            class="btn kecil"
            confirmText="Klik lagi: tangga kembali ke bawaan"
            onConfirm={() => ubahDuaKubu(gameId, () => ({ tangga: bawaan }))}
          >
            Kembalikan tangga ke bawaan
          </TombolYakin>
        )}
      </KepalaHalaman>
      {data ? (
        <>
          <BilahBawaanAdmin id={gameId} />
          <TanggaDuaKubu gameId={gameId} aturan={aturan} simpan={simpan} />
          <BagianGratisDuaKubu gameId={gameId} dokumen={data} aturan={aturan} />
          <div className="hanya-pc">
            <BagianKartu id={BAGIAN_DUA_KUBU.coba} ikon="putar" judul="Coba gift">
              <p className="dk-ket">Gift uji masuk ke jendela game yang sedang terbuka.</p>
              <UjiGiftDuaKubu gameId={gameId} />
            </BagianKartu>
          </div>
        </>
      ) : (
        <BelumDimuat error={error} apa="tangga gift" />
      )}
    </div>
  );
}
