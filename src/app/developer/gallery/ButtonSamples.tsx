import { useState } from 'react';

import { AddButton } from '@/components/buttons/AddButton';
import { Button } from '@/components/buttons/Button';
import { Chip, ChipRow } from '@/components/buttons/Chip';
import { GradientButton } from '@/components/buttons/GradientButton';

import { Sample } from './parts';

const TOPICS = ['Options', 'Index funds', 'Taxes'];
const ignore = () => {};

export function ButtonSamples() {
  const [period, setPeriod] = useState('Week');
  const [topics, setTopics] = useState(TOPICS);
  return (
    <>
      <Sample name="Chips: one choice">
        <ChipRow role="radiogroup" aria-label="Period">
          {['Week', 'Month', 'Year'].map((name) => (
            <Chip key={name} role="radio" label={name} selected={name === period} onPress={() => setPeriod(name)} />
          ))}
        </ChipRow>
      </Sample>
      <Sample name="Chips: removable, pressable, disabled, label only">
        <ChipRow>
          {topics.map((topic) => (
            <Chip key={topic} label={topic} onRemove={() => setTopics(topics.filter((other) => other !== topic))} />
          ))}
          <Chip label="Restore" icon="refresh" onPress={() => setTopics(TOPICS)} />
          <Chip label="Archived" disabled onPress={ignore} />
          <Chip label="Beginner" />
        </ChipRow>
      </Sample>
      {[false, true].map((disabled) => (
        <Sample key={String(disabled)} name={disabled ? 'Disabled buttons' : 'Buttons'}>
          <Button label="Continue" disabled={disabled} onPress={ignore} />
          <GradientButton label="Post" disabled={disabled} onPress={ignore} />
          <Button label="Cancel" white disabled={disabled} onPress={ignore} />
          <Button label="Skip" quiet disabled={disabled} onPress={ignore} />
          <AddButton label="Add an option" disabled={disabled} onPress={ignore} />
        </Sample>
      ))}
    </>
  );
}
