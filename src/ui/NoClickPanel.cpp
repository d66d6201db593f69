/*
 * Builds the panel from its template and fades it by playing one of two tween groups, which the
 * caller can wait for.
 */
#include "ui/NoClickPanel.h"

#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateNoClickPanel, NoClickPanel, "NoClickPanel", BaseWidth)

Ref<NoClickPanel> NoClickPanel::CreateTransparent() {
  auto panel = CreateNoClickPanel();
  panel->cover->SetColor(colors::None);
  return panel;
}

void NoClickPanel::ShowLoader(const GameObject* loaderTemplate) { Template::Copy(loaderTemplate, loaderLocator); }

Routine NoClickPanel::FadeIn() {
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, fadeInTweenGroup, PlayTween::Direction::Forward, true);
}
// Plays a group of its own forward, rather than the fade-in group backward.
Routine NoClickPanel::FadeOut() {
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, fadeOutTweenGroup, PlayTween::Direction::Forward,
                                                      true);
}
