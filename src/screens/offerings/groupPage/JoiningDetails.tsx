import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { openLinkOrWarn } from '@/components/messages/openLinkOrWarn';
import { palette } from '@/config/palette';
import { copyLink, shareUrl } from '@/features/selling/links';
import { Section } from '@/features/selling/Section';

import { LinkBox, LinkRow } from '../LinkBox';
import { BoxText, ContactLink, Notice } from '../Notice';
import { type Group, joiningOf } from './groupRules';

const words = { title: 'Telegram link : ', message: 'Telegram link : \n\n' };

export function JoiningDetails({ group }: { group: Group }) {
  if (!group.record.c_plan_array) return null;
  const { icon, title, notice, invites } = joiningOf(group);
  return (
    <Section icon={icon} title={title || undefined}>
      {notice && <Notice {...notice} />}
      {invites && (
        <LinkBox>
          <BoxText>{invites.instruction}</BoxText>
          {invites.links.map((link, index) => {
            const target = link || invites.links[0];
            return (
              <Fragment key={index}>
                {index > 0 && <View style={styles.line} />}
                <LinkRow
                  link={link}
                  onOpen={() => void openLinkOrWarn(target)}
                  onShare={() => void shareUrl(target, words)}
                  onCopy={() => void copyLink(target)}
                />
              </Fragment>
            );
          })}
          <ContactLink />
        </LinkBox>
      )}
    </Section>
  );
}

const styles = StyleSheet.create({
  line: { height: StyleSheet.hairlineWidth, marginBottom: 8, backgroundColor: palette.pureWhite },
});
