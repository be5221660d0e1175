// The built-in drawings of badges and certificates. A build setting or the backend can replace each with a picture.
import Svg, { Circle, G, Path, Polygon, Rect } from 'react-native-svg';

import { Image } from '@/components/pictures/Image';
import { buildSettings } from '@/platform/buildValues';

const GOLD = { rim: '#D99A1B', face: '#FFD157', mark: '#FFFFFF', ribbon: '#C2413B' };
const GREY = { rim: '#A9ADB5', face: '#D5D7DD', mark: '#FFFFFF', ribbon: '#8B909A' };
const CONFETTI = ['#FFD157', '#4DD0E1', '#F48FB1', '#81C784', '#B388FF'];

/** The points of a star around (50, 44). */
function star(tips: number, outer: number, inner: number) {
  return Array.from({ length: 2 * tips }, (_, index) => {
    const angle = (Math.PI * index) / tips;
    const radius = index % 2 ? inner : outer;
    return `${(50 + radius * Math.sin(angle)).toFixed(1)},${(44 - radius * Math.cos(angle)).toFixed(1)}`;
  }).join(' ');
}

const Medal = ({ colors }: { colors: typeof GOLD }) => (
  <>
    <Path d="M32 66 22 94l14-4 8 10 8-28zM68 66l10 28-14-4-8 10-8-28z" fill={colors.ribbon} />
    <Polygon points={star(14, 42, 36)} fill={colors.rim} />
    <Circle cx={50} cy={44} r={30} fill={colors.face} />
    <Polygon points={star(5, 20, 9)} fill={colors.mark} />
  </>
);

const Star = () => (
  <G transform="translate(0 10)">
    <Polygon points={star(5, 46, 24)} fill={GOLD.face} stroke={GOLD.rim} strokeWidth={5} strokeLinejoin="round" />
    <Polygon points={star(5, 20, 10)} fill={GOLD.mark} />
  </G>
);

const Picture = ({ url, size }: { url: string; size: number }) => (
  <Image source={url} contentFit="contain" style={{ width: size, height: size }} />
);

type BadgeProps = {
  badge: { active_url?: string; inactive_url?: string } | undefined;
  isActive: boolean;
  size: number;
  /** The shape of the default active badge. */
  shape?: 'medal' | 'star';
};

export function BadgePicture({ badge, isActive, size, shape = 'medal' }: BadgeProps) {
  const { defaultBadgeEarnedImageUrl, defaultBadgePendingImageUrl, courseJourneyBadgeImageUrl } = buildSettings;
  const isStar = isActive && shape === 'star';
  const url = isActive
    ? badge?.active_url || (isStar ? courseJourneyBadgeImageUrl : defaultBadgeEarnedImageUrl)
    : badge?.inactive_url || defaultBadgePendingImageUrl;
  if (url) return <Picture url={url} size={size} />;
  return (
    <Svg aria-hidden width={size} height={size} viewBox="0 0 100 100">
      {isStar ? <Star /> : <Medal colors={isActive ? GOLD : GREY} />}
    </Svg>
  );
}

/** Scattered over a 100 × 100 view box. */
export const Confetti = () =>
  Array.from({ length: 44 }, (_, index) => (
    <Rect
      key={index}
      width={index % 3 ? 1.8 : 1}
      height={0.9}
      rx={0.3}
      fill={CONFETTI[index % CONFETTI.length]}
      transform={`translate(${2 + ((index * 37) % 96)} ${2 + ((index * index * 13 + index * 7) % 95)}) rotate(${index * 47})`}
    />
  ));

export function CertificatePicture({ size, isFestive = false }: { size: number; isFestive?: boolean }) {
  const url = isFestive ? buildSettings.certificateCelebrationImageUrl : buildSettings.certificateCardImageUrl;
  if (url) return <Picture url={url} size={size} />;
  return (
    <Svg aria-hidden width={size} height={size} viewBox={isFestive ? '0 0 100 100' : '10 12 80 80'}>
      {isFestive && <Confetti />}
      <Rect x={14} y={24} width={72} height={52} rx={4} fill="#FFFBEF" stroke={GOLD.rim} strokeWidth={2} />
      <Path d="M34 37h32" stroke={GOLD.rim} strokeWidth={4} strokeLinecap="round" />
      <Path d="M25 48h50M25 56h30M25 66h16" stroke={GREY.face} strokeWidth={2.5} strokeLinecap="round" />
      <G transform="translate(55 54) scale(0.32)">
        <Medal colors={GOLD} />
      </G>
    </Svg>
  );
}
