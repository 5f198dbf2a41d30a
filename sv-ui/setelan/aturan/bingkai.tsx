import type { ReactNode } from 'react';
import { salinDalam, samaIsi } from '../../inti/dasar/banding';
import type { SetelanDari } from '../../inti/model-game/definisi';
import { KepalaHalaman, TombolYakin } from '../../kit';
import { BelumDimuat } from '../bersama/belum-dimuat';
import { teksSimpan } from '../bersama/teks-simpan';
import type { PropsGame } from '../rute/halaman';
import { pakaiSetelanGame, ubahAturan, ubahJoin } from '../toko';

type AturanDari<Id extends string> = SetelanDari<Id>['aturan'];

export interface PropsBingkaiAturan<Id extends string> extends PropsGame {
  id: Id;
  bawaan: Partial<AturanDari<NoInfer<Id>>>;
  /** Rules that the reset neither looks at nor touches. */
  kecuali?: readonly (keyof AturanDari<NoInfer<Id>>)[];
  /** The default of "Like per dorongan" where the page sets it: it stands with how viewers join, and goes back too. */
  likeTiap?: number;
  sub?: string;
  /** What the reset asks before its second click. */
  tanyaKembali?: string;
  /** Ends the page with the save state. */
  statusSimpan?: boolean;
  children: (dokumen: SetelanDari<NoInfer<Id>>) => ReactNode;
}

/** A rules page: the head with its reset, around the game's own sections. */
export function BingkaiAturan<Id extends string>(props: PropsBingkaiAturan<Id>) {
  const { id, game, bawaan, kecuali = [], likeTiap, statusSimpan, children } = props;
  const { sub = 'Berlaku langsung, juga saat live.', tanyaKembali = 'Klik lagi: aturan kembali ke bawaan' } = props;
  const { data, error, simpan } = pakaiSetelanGame(id);
  if (!data) return <BelumDimuat error={error} apa="aturan main" />;

  const kini: Readonly<Record<string, unknown>> = { ...data.aturan };
  const asal = Object.entries(bawaan).filter(([kunci]) => !kecuali.some((satu) => satu === kunci));
  const likeBerubah = likeTiap !== undefined && data.join.likeTiap !== likeTiap;
  const berubah = likeBerubah || asal.some(([kunci, nilai]) => !samaIsi(kini[kunci], nilai));
  function kembalikan() {
    ubahAturan<string>(salinDalam(Object.fromEntries(asal)), id);
    if (likeBerubah) ubahJoin((join) => Object.assign(join, { likeTiap }), id);
  }
  return (
    <div className="sk-halaman">
      <KepalaHalaman crumb={`${game.name} › Permainan › Aturan main`} title="Aturan main" sub={sub}>
        {berubah && (
          <TombolYakin class="btn kecil" confirmText={tanyaKembali} onConfirm={kembalikan}>
            Kembalikan ke bawaan
          </TombolYakin>
        )}
      </KepalaHalaman>
      {children(data)}
      {statusSimpan && <small className="sk-sub">{teksSimpan(simpan)}</small>}
    </div>
  );
}
