/*
 * Renders the registration agreement from the `serviceTerms` data, with the site's name put in and
 * the contact lines below. Each section goes through `Section`, which chooses a layout by the
 * properties that a part has: a lead, a note, or a clause with or without a heading. The phone and
 * mail lines appear only if the site's configuration has them. The button just goes back; it
 * records no consent.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { goBack } from '@/app/navigation/navigation';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { Divider } from '@/ui/screen/Card';
import { Screen } from '@/ui/screen/Screen';
import { Mark, Txt } from '@/ui/text/Txt';
import { space, surfaces, tones } from '@/ui/tokens/look';
import { serviceTerms, type TermsSection } from './serviceTerms';

/** The agreement that a registration accepts. */
export const ServiceTermScreen = observer(function ServiceTermScreen() {
  // The name falls back to an empty text while the configuration has none, since `Section` needs a
  // string to replace with.
  const { appName = '', servicePhone, adminEmail } = useStores().auth.siteConfig;
  return (
    <Screen title="开户协议" backgroundColor={surfaces.card} style={styles.page}>
      {serviceTerms.map((section, place) => (
        <View key={section.title} style={styles.section}>
          {place > 0 ? <Divider /> : null}
          <Section {...section} appName={appName} />
        </View>
      ))}
      {servicePhone ? (
        <Txt>
          客服中心热线：<Mark tone="primary">{servicePhone}</Mark>
        </Txt>
      ) : null}
      {adminEmail ? (
        <Txt>
          管理员信箱：<Mark tone="primary">{adminEmail}</Mark>
        </Txt>
      ) : null}
      <PrimaryButton text="确认" style={styles.button} onPress={goBack} />
    </Screen>
  );
});

/**
 * Numbers are worked out while rendering. A heading counts the headed parts up to and including
 * itself: in a body of one lead and two headed clauses, the first clause is at index 1, its slice
 * holds one heading, and it gets "1."; the next gets "2.". A note takes its index plus one, so it
 * counts whatever stands before it.
 */
function Section({ title, body, appName }: TermsSection & { appName: string }) {
  // Replaces each occurrence, as one sentence may name the site several times.
  const named = (text: string) => text.replaceAll('{app}', appName);
  return (
    <>
      <View style={styles.title}>
        <View style={styles.marker} />
        <Txt size={18} bold style={styles.titleText}>
          {named(title)}
        </Txt>
      </View>
      <View style={styles.body}>
        {body.map((part, place) =>
          'lead' in part ? (
            <Txt key={part.lead} style={styles.lead}>
              {named(part.lead)}
            </Txt>
          ) : 'note' in part ? (
            <Txt key={part.note} style={styles.note}>
              {`${place + 1}、${part.note}`}
            </Txt>
          ) : (
            <View key={part.text} style={styles.clause}>
              {'heading' in part ? (
                <Txt size={15}>{`${body.slice(0, place + 1).filter(isHeaded).length}.${named(part.heading)}`}</Txt>
              ) : null}
              <Txt tone="muted" style={styles.text}>
                {named(part.text)}
              </Txt>
            </View>
          ),
        )}
      </View>
    </>
  );
}

/**
 * Checks for the property and not its value, so a clause without a heading doesn't move the count
 * on.
 */
const isHeaded = (part: object) => 'heading' in part;

const styles = StyleSheet.create({
  page: { padding: space.regular },
  section: { marginBottom: space.regular, gap: space.regular },
  title: { flexDirection: 'row', alignItems: 'center', gap: space.small },
  marker: { width: 8, height: 8, borderRadius: 4, backgroundColor: tones.primary },
  titleText: { flex: 1, color: '#000' },
  body: { paddingLeft: 18, gap: space.small },
  lead: { marginBottom: 20, color: '#9a6b00' },
  clause: { gap: space.tiny },
  text: { lineHeight: 23 },
  note: { lineHeight: 23, color: '#c2410c' },
  button: { marginTop: space.medium },
});
