/*
 * Implements effects for panels: fades, delayed sounds and updates repeated in every frame.
 * PanelFade collects its widgets once at the start, so widgets added later don't fade.
 */
#include "ui/look/PanelEffects.h"

#include "engine/draw/Material.h"
#include "engine/object/Waits.h"
#include "engine/sound/SoundClip.h"
#include "engine/sound/SoundSource.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/templates/Attributes.h"

void PanelFade::Started() {
  start = Clock::UnscaledTime();
  for (Widget* widget : gameObject->FindAllInChildren<Widget>(GameObject::Search::All)) widgets.emplace_back(widget);
}
void PanelFade::Update() {
  // A duration of 0 counts as finished, which also avoids dividing by zero. Half a second into a
  // fade of 2 seconds, `part` is 0.25 and FadePanel gives 0.8 - 0.25 = 0.55.
  const float part = duration > 0 ? float(Clock::UnscaledTime() - start) / duration : 1;
  const float alpha = AlphaAt(std::clamp(part, 0.0F, 1.0F));
  for (const auto& widget : widgets) {
    if (widget) widget->SetAlpha(alpha);
  }
}

void PanelFanfare::Started() { StartRoutine(Play()); }
Routine PanelFanfare::Play() {
  co_await Seconds(delay);
  if (const auto clip = SoundClip::Load(*fanfare)) PartOf<SoundSource>(gameObject)->PlayOnce(clip, volumeScale);
}

void PlayFlourish::Started() {
  const NumberList& after = delays;
  std::size_t number = 0;
  for (const std::string& path : SplitWords(*flourishes)) {
    // Sounds beyond the end of the list have no delay: with two delays, a third sound gets 0.
    const float delay = number < after.size() ? after[number] : 0;
    if (const auto clip = SoundClip::Load(path)) StartRoutine(Play(clip, delay));
    // Counts even a clip that failed to load, so that the later sounds keep their own delays.
    ++number;
  }
}
Routine PlayFlourish::Play(Ref<SoundClip> clip, float delay) {
  co_await Seconds(delay);
  PartOf<SoundSource>(gameObject)->PlayOnce(clip);
}

void UIPanelForceRedraw::LateUpdate() {
  if (UiPanel* panel = UiPanel::Of(gameObject)) panel->MarkChanged();
}

void UIAccessAlphaCutoff::LateUpdate() {
  const auto* texture = gameObject->Find<TextureWidget>();
  if (texture && texture->Material()) texture->Material()->SetFloat("_Cutoff", cutoffValue);
}
