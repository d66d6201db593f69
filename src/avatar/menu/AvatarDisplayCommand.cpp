/*
 * Keeps one shared display panel, hidden at first, and connects it to the figure's camera picture
 * whenever a figure has loaded or a screen claims the panel.
 */
#include "avatar/menu/AvatarDisplayCommand.h"

#include "avatar/menu/AvatarManager.h"

Ref<AvatarDisplayCommand> AvatarDisplayCommand::Create(BaseCommand* parent) {
  // An instance already marked for destruction is replaced. If a usable one exists, `parent` is
  // ignored and the display stays with its first parent.
  if (!*instance || (*instance)->gameObject->IsMarked()) {
    *instance = TypedBaseCommand::Create(parent);
    (*instance)->OnRun();
  }
  return Ref<AvatarDisplayCommand>(*instance);
}

void AvatarDisplayCommand::OnRun() {
  displayPanel = Own(CreateAvatarDisplayPanel());
  HideDisplay();
  AvatarManager::OnAvatarLoaded->Add(this, &AvatarDisplayCommand::OnAvatarLoaded);
}

void AvatarDisplayCommand::SetDisplayScreen(DisplayScreen screen, bool show) {
  displayPanel->SetToScreen(screen);
  ReconnectRenderTexture();
  if (show) ShowDisplay();
}

void AvatarDisplayCommand::OnAvatarLoaded(bool isLoading) {
  // A new figure brings its own camera, so the old picture has to be replaced.
  if (!isLoading) ReconnectRenderTexture();
  displayPanel->Hide(isLoading);
}

// The caller may still pose the figure in this frame.
Routine AvatarDisplayCommand::ConnectAtEndOfFrame() {
  co_await EndOfFrame();
  // The panel may have gone while the routine was waiting.
  if (displayPanel) displayPanel->ConnectRenderTexture();
}
