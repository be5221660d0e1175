import { StyleSheet, View } from 'react-native';

import type { SectionOf } from '../design';
import { usePaint } from './context';
import { Drawing, Label, layout, Lines } from './pieces';

export function Posts({ posts }: SectionOf<'posts'>) {
  const { faint } = usePaint();
  return (
    <View style={layout.list}>
      {posts.map(({ author, name, handle, text, pictures, when }) => (
        <View key={text} style={[layout.card, { borderWidth: 1, borderColor: faint }]}>
          <View style={layout.row}>
            <Drawing picture={author} style={styles.author} />
            <View style={layout.fill}>
              <Label as="label">{name}</Label>
              <Label as="caption">{handle}</Label>
            </View>
          </View>
          <Label>{text}</Label>
          {pictures.length > 0 && (
            <View style={styles.pictures}>
              {pictures.map((picture) => (
                <Drawing key={picture} picture={picture} style={layout.fill} />
              ))}
            </View>
          )}
          <Lines lines={[when]} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  author: { width: 40, height: 40, borderRadius: 20 },
  pictures: { height: 200, flexDirection: 'row', gap: 4, borderRadius: 8, overflow: 'hidden' },
});
