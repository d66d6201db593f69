#include "ui/PanelLogic.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "engine/data/Text.h"
#include "engine/draw/RenderTarget.h"
#include "engine/object/Waits.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/layout/Grid.h"
#include "engine/ui/layout/Table.h"
#include "engine/ui/motion/Tweens.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "ui/BasePanel.h"

namespace PanelLogic {
void DestroyPanel(BasePanel* panel) {
  if (panel) panel->Destroy();
}
void SetPanelVisibility(BasePanel* panel, bool isVisible) {
  if (panel) panel->Hide(!isVisible);
}
void FadeOut(const BasePanel& panel, float seconds) {
  for (const UiPanel* layer : panel.gameObject->FindAllInChildren<UiPanel>(GameObject::Search::All)) {
    TweenAlpha::Begin(layer->gameObject, seconds, 0);
  }
}
void FadeIn(const BasePanel& panel, float seconds) {
  for (UiPanel* layer : panel.gameObject->FindAllInChildren<UiPanel>()) {
    layer->SetAlpha(0);
    TweenAlpha::Begin(layer->gameObject, seconds, 1);
  }
}
void AddChild(GameObject* parent, GameObject* child) {
  if (!parent || !child) return;
  child->SetParent(parent, GameObject::Placing::Reset);
  child->transform.SetLocalRotation({1, 0, 0, 0});
}

Routine RepositionTable(Ref<Table> table) {
  co_await NextFrame();
  if (table) table->Reposition();
}
Routine RepositionGrid(Ref<Grid> grid) {
  co_await NextFrame();
  if (grid) grid->Reposition();
}

Routine CenterOn(Ref<GameObject> list, Ref<GameObject> child) {
  co_await NextFrame();
  auto* scroll = list->FindInParents<ScrollView>();
  if (scroll && child) scroll->Center(child);
}

static Routine ShowTop(Ref<Arrangement> content, Ref<ScrollView> scrollView, bool scrollBars) {
  co_await NextFrame();
  content->Reposition();
  scrollView->ResetPosition();
  co_await NextFrame();
  scrollView->SetDragAmount(0, 0, scrollBars);
}
Routine RepositionScrollViewAndShowTopOfView(Ref<Table> table, Ref<ScrollView> scrollView, bool scrollBars) {
  return ShowTop(table, scrollView, scrollBars);
}
Routine RepositionScrollViewAndShowTopOfView(Ref<Grid> grid, Ref<ScrollView> scrollView, bool scrollBars) {
  return ShowTop(grid, scrollView, scrollBars);
}

float GetUILabelLengthInPixels(Label& label) {
  const Vector2 printed = label.PrintedSize() * Vector2(label.gameObject->transform.LocalScale());
  return printed.x + printed.y;
}

void AbbreviateLabelString(Label& label, bool lastWordComplete, std::string_view extension) {
  if (!label.IsCut()) return;
  std::string text = label.ProcessedText();
  const std::string ownEnd = "…";
  if (text.ends_with(ownEnd)) text.resize(text.size() - ownEnd.size());
  const std::size_t length = CharacterCount(text), end = CharacterCount(extension);
  text = Substring(text, 0, length > end ? length - end : 0);
  if (lastWordComplete) text.resize(text.find_last_of(' ') + 1);  // without a space nothing is left
  label.SetText(text.append(extension));
}

std::string PlacementSuffix(int placement) {
  const int lastTwo = placement % 100;
  if (lastTwo >= 10 && lastTwo <= 13) return "th";
  switch (placement % 10) {
    case 1: return "st";
    case 2: return "nd";
    case 3: return "rd";
    default: return "th";
  }
}

Ref<Texture> DuplicateTexture(Texture* source) {
  if (auto* target = dynamic_cast<RenderTarget*>(source))
    return New<Texture>(target->Read(), Texture::Access::Readable);
  return source ? New<Texture>(source->ReadBack(), Texture::Access::Readable) : nullptr;
}
void TintTexture(Texture& texture, const Color& tintColor) {
  if (!texture.Pixels()) return;
  Picture tinted = *texture.Pixels();
  for (int y = 0; y < tinted.Height(); ++y) {
    for (int x = 0; x < tinted.Width(); ++x) tinted.Set(x, y, tinted.At(x, y) * tintColor.WithAlpha(1));
  }
  texture.SetPixels(std::move(tinted));
}

DateTime GetDateTimeClosing(DateTime::Day day, int hourNeeded) {
  const DateTime now = DateTime::UtcNow();
  const int days = ((int(day) - int(now.DayOfWeek())) % 7 + 7) % 7;
  const DateTime closing = now.Date() + TimeSpan::FromDays(days) + TimeSpan(std::clamp(hourNeeded, 0, 23), 0, 0);
  return closing > now ? closing : closing + TimeSpan::FromDays(7);
}
std::string CalculateTimeLeftText() {
  const auto& reset = MobileConfigRepository::Vars().softCurrency.leaderboardSetting;
  const TimeSpan left = GetDateTimeClosing(reset.resetDayOfWeekUTC, reset.resetHourOfDayUTC) - DateTime::UtcNow();
  const std::string hours = ToText(left.Hours()), minutes = ToText(left.Minutes());
  if (left.Days() == 0) return StringTable::GetFormattedString("coinsLeaderboardTimer.LastDay", hours, minutes);
  return StringTable::GetFormattedString("coinsLeaderboardTimer.Days", ToText(left.Days()), hours, minutes);
}
}  // namespace PanelLogic
