import { useState } from 'react';
import { CvnTextInput, type CvnTextInputProps } from '../../ui/inputs/CvnTextInput';

export interface TrimmedInputProps extends CvnTextInputProps {
  onChangeText: (text: string) => void;
}

/**
 * Its owner holds the text without the blanks around it. The field shows them while it is being
 * edited: a blank at the end may be the middle of "open sesame".
 */
export function TrimmedInput({ value, onChangeText, ...props }: TrimmedInputProps) {
  const [typed, setTyped] = useState('');
  const text = value ?? '';
  return (
    <CvnTextInput
      autoCorrect={false}
      {...props}
      value={typed.trim() === text ? typed : text}
      onChangeText={(newText) => {
        setTyped(newText);
        onChangeText(newText.trim());
      }}
      onBlur={() => setTyped(text)}
    />
  );
}
