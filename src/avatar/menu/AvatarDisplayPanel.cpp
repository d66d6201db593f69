/*
 * Shows the camera picture of the current figure and places it by settings that are looked up by
 * screen name. The layout gives the base position, and movements are a shift on top of it, with
 * `defaultPosition` as the shift to return to. Fades and SetAlpha both work on the picture's
 * alpha, so each first stops the fades already running.
 */
#include "avatar/menu/AvatarDisplayPanel.h"

#include "avatar/menu/AvatarManager.h"
#include "avatar/menu/AvatarMenuCamera.h"
#include "avatar/menu/AvatarMenuController.h"
#include "core/util/MathHelper.h"
#include "engine/draw/RenderTarget.h"
#include "engine/ui/Screen.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/motion/Tweens.h"
#include "engine/ui/templates/Template.h"
#include "ui/ClickListener.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateAvatarDisplayPanel, AvatarDisplayPanel, "AvatarDisplayPanel", BaseWidth)

Ref<ClickListener> AvatarDisplayPanel::CreateClickListener() const {
  const auto clicks = New<ClickListener>();
  clicks->Attach(avatarButton);
  return clicks;
}

// The ground uses the same texture as the figure. Without a figure, both keep what they had.
void AvatarDisplayPanel::ConnectRenderTexture() {
  AvatarMenuController* figure = *AvatarManager::avatarController;
  if (!figure) return;
  avatarTexture->SetTexture(figure->camera->GetFullTexture());
  ground->SetTexture(avatarTexture->Texture());
}

// A tween left enabled would go on overwriting the alpha that is set next.
void AvatarDisplayPanel::StopFading() {
  for (Tween* tween : avatarTexture->gameObject->FindAllInChildren<TweenAlpha>()) tween->SetEnabled(false);
}
void AvatarDisplayPanel::SetAlpha(float alpha) {
  StopFading();
  avatarTexture->SetAlpha(alpha);
}
Routine AvatarDisplayPanel::Fade(int tweenGroup) {
  StopFading();
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, tweenGroup, PlayTween::Direction::Forward, true);
}

// A screen without settings leaves the picture where it is. Otherwise any earlier shift is dropped
// at once.
void AvatarDisplayPanel::SetToScreen(DisplayScreen screen) {
  const DisplaySettings* settings = FindSettings(screen);
  if (!settings) return;
  ApplyScreenSettings(*settings);
  defaultPosition = {0, 0};
  TweenTranslateToDefaultPosition(0);
}

// If bigger panels are needed, the first match marked for them wins. In all other cases the first
// match in the list is taken, marked or not, so the normal settings must come before the marked
// ones.
const AvatarDisplayPanel::DisplaySettings* AvatarDisplayPanel::FindSettings(DisplayScreen screen) const {
  const DisplaySettings* first = nullptr;
  for (const DisplaySettings* settings : displaySettings) {
    if (settings->gameObject->name != NameOf(screen)) continue;
    if (settings->forBiggerPanels && MathHelper::DoWeNeedBiggerPanels()) return settings;
    if (!first) first = settings;
  }
  return first;
}

void AvatarDisplayPanel::ApplyScreenSettings(const DisplaySettings& settings) {
  gameObject->Find<UiPanel>()->SetDepth(settings.panelDepth);
  // The screen in layout units, with the design width as its width. At 1920 by 1080 the height is
  // 0.5625 times the design width, and a vertical offset of 0.1 moves the picture by a tenth of
  // that.
  const Vector2 screen = Vector2(1, float(Screen::Height()) / float(Screen::Width())) * Template::designWidth;
  const Vector2 size = glm::trunc(*settings.textureSize);
  const std::string& side = settings.textureAnchor;
  Placing& placing = avatarTexture->MakePlacing();
  // An anchor other than "Left" or "Right" centres the picture.
  placing.at = {side == "Left" ? 0 : side == "Right" ? 1 : 0.5f, 0.5f};
  placing.offset = *settings.textureOffset * screen;
  placing.width = {Length::Kind::Fixed, size.x};
  placing.most.y = size.y;
  avatarTexture->MarkLayout();
}

// Subtracting the place given by the layout leaves only the shift, which stays valid when the
// layout changes.
void AvatarDisplayPanel::CacheDefaultPosition() {
  defaultPosition = Vector2(avatarTexture->gameObject->transform.LocalPosition()) - avatarTexture->Place();
}
// Offsets add up. After a finished move by 100, another by 100 ends at 200, and the default is
// then 100 and not 0.
void AvatarDisplayPanel::TweenTranslate(const Vector3& offset, float time) {
  CacheDefaultPosition();
  TweenPosition::BeginAside(avatarTexture->gameObject, time, defaultPosition + Vector2(offset));
}
void AvatarDisplayPanel::TweenTranslateToDefaultPosition(float time) {
  TweenPosition::BeginAside(avatarTexture->gameObject, std::max(time, 0.0f), defaultPosition);
}
