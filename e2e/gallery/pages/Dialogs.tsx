import { useState } from 'react';
import { Button, Text, View } from 'react-native';
import { showAlert, showDialog } from '@/core/state/dialogs';
import { AppFrame } from '../AppFrame';

export default function Dialogs() {
  const [answer, setAnswer] = useState('nothing yet');
  const say = (text: string) => () => setAnswer((old) => `${old}, ${text}`);
  return (
    <AppFrame>
      <View style={{ flex: 1, gap: 12, padding: 24 }}>
        <Text>Answers: {answer}</Text>
        <Button
          title="Alert"
          onPress={() => showAlert('An error occurred.', 'The photo could not be uploaded.')}
        />
        <Button
          title="Question"
          onPress={() =>
            showAlert('Leave this folder?', 'You will no longer see its lists and notes.', [
              { text: 'Cancel', style: 'cancel', onPress: say('cancelled') },
              { text: 'Leave', style: 'destructive', onPress: say('left') },
            ])
          }
        />
        <Button
          title="Two in a row"
          onPress={() => {
            showAlert('First', undefined, [{ text: 'OK', onPress: say('first') }]);
            showAlert('Second', undefined, [{ text: 'OK', onPress: say('second') }]);
          }}
        />
        <Button
          title="Prompt"
          onPress={() =>
            showDialog({
              kind: 'prompt',
              title: 'Rename this list',
              defaultValue: 'Groceries',
              buttons: [
                { text: 'Cancel', style: 'cancel', onPress: say('cancelled') },
                { text: 'Save', bold: true, onPress: (value) => say(`saved ${value}`)() },
              ],
            })
          }
        />
        <Button
          title="Action sheet"
          onPress={() =>
            showDialog({
              kind: 'actionSheet',
              title: 'Are you sure?',
              buttons: [
                { text: 'Archive folder', onPress: say('archived') },
                { text: 'Delete folder', style: 'destructive', onPress: say('deleted') },
                { text: 'Cancel', style: 'cancel' },
              ],
            })
          }
        />
      </View>
    </AppFrame>
  );
}
