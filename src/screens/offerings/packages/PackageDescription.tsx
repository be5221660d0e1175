import { StyleSheet } from 'react-native';

import type { PackageRecord } from '@/api/records';
import { ActivityText } from '@/components/text/ActivityText';
import { HtmlBlocks } from '@/components/text/Html';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';

/** A package's whole description: its formatted text, or else its plain one. */
export const PackageDescription = ({ description }: Pick<PackageRecord, 'description'>) =>
  description?.rich_text ? (
    <HtmlBlocks linesPerBlock={10} textStyle={styles.text}>
      {description.rich_text}
    </HtmlBlocks>
  ) : (
    <ActivityText caption={description?.text} numberOfLines={12} bodyStyle={styles.plain} />
  );

const styles = StyleSheet.create({
  text: { ...fontStyles.CircularStdBook, fontSize: 15, lineHeight: 24, color: palette.textBlack },
  plain: { marginVertical: 0 },
});
