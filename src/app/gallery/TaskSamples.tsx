/*
 * Renders the shared sample tasks, each in its own frame, under one switch that sets the
 * connection flag for all of them. Pressing a task or its call control shows a toast with the
 * received value.
 */
import { useState } from 'react';
import { Switch } from 'react-native';
import { sampleTasks } from '@/app-components/tasks/samples';
import { TaskItem } from '@/app-components/tasks/TaskItem';
import { Toast } from '@/app-components/toast/Toast';
import { font } from '@/theme';
import { Sample } from './Sample';

export function TaskSamples() {
  // Starts connected; switching it off passes false to all the task items at once.
  const [isConnected, setConnected] = useState(true);
  // The task id is both key and caption, so ids in the sample list must be unique.
  return (
    <>
      <Sample name="isConnected" row>
        <Switch aria-label="isConnected" value={isConnected} onValueChange={setConnected} />
      </Sample>
      {sampleTasks.map((task) => (
        <Sample key={task.id} name={task.id} bare>
          <TaskItem
            task={task}
            isConnected={isConnected}
            boldFont={font.family.primary.bold}
            boldWeight={font.weight.bold}
            onPressHandler={({ type }) => Toast.show({ type: 'informative', text2: type })}
            onPressCallHandler={({ phoneNumber }) =>
              Toast.show({ type: 'informative', text2: phoneNumber })
            }
          />
        </Sample>
      ))}
    </>
  );
}
