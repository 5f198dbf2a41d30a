import { Component, type ReactNode } from 'react';
import { LayarGagal } from '../../kit/nanti';
import { TEKS_HP } from '../../teks/teks-hp';
import { catatPonsel } from '../host/jembatan-ponsel';

interface PropsPenjaga {
  /** Another place in the app gets another chance. */
  tempat?: string;
  children: ReactNode;
}

/** Keeps a fault of one screen to itself: the rest of the app, and above all a running live, goes on. */
export class Penjaga extends Component<PropsPenjaga, { rusak: boolean }> {
  override state = { rusak: false };

  static getDerivedStateFromError = () => ({ rusak: true });

  override componentDidCatch(galat: unknown): void {
    void catatPonsel('layar_rusak', { galat: String(galat).slice(0, 200) });
  }

  override componentDidUpdate({ tempat }: PropsPenjaga): void {
    if (this.state.rusak && tempat !== this.props.tempat) this.setState({ rusak: false });
  }

  override render(): ReactNode {
    if (!this.state.rusak) return this.props.children;
    return <LayarGagal teks={TEKS_HP.galatUmum} onCoba={() => this.setState({ rusak: false })} />;
  }
}
