export * from './StoryContent'
export * from './StoryUgcDraft'
export * from './StoryUgcWorld'
export * from './storyStyle'
