/*
 * Moves each banner to the newest place for news and fades out what that place normally shows.
 * Enabled places stand in one shared list, the newest last. Every frame a `NewsStand` searches it
 * from the end, joins the place it finds and fits itself to that room. Joining and leaving change
 * the place's `news` count, which decides the direction of its fade.
 */
#include "engine/ui/layout/NewsPlace.h"

#include <algorithm>

#include "engine/object/Clock.h"
#include "engine/ui/UiPanel.h"

static constexpr float fadeTime = 0.2F;  // seconds

NewsPlace* NewsPlace::Seen(const NewsStand* stand) {
  const auto last = std::find_if(places->rbegin(), places->rend(), [stand](const NewsPlace* place) {
    return place && (!stand || place->gameObject->FindInParents<NewsStand>() != stand);
  });
  return last == places->rend() ? nullptr : &**last;
}
void NewsPlace::Enabled() { places->emplace_back(this); }
void NewsPlace::Disabled() {
  std::erase_if(*places, [this](const auto& other) { return !other || other == this; });
}

// Entering the list again makes this place the newest.
void NewsPlace::ComeLast() {
  Disabled();
  Enabled();
}

void NewsPlace::Update() {
  auto* content = gameObject->Find<Widget>();
  const float step = float(Clock::DeltaTime()) / fadeTime;
  // At 0.05 seconds per frame a step is 0.25, so a full fade takes four frames.
  content->SetAlpha(std::clamp(content->Alpha() + (news > 0 ? -step : step), 0.0F, 1.0F));
}

Rect NewsPlace::RoomIn(const GameObject* space) const {
  const auto corners = gameObject->Find<Widget>()->WorldCorners();
  const auto inSpace = [&](const Vector3& corner) { return Vector2(space->transform.InverseTransformPoint(corner)); };
  return {inSpace(corners[0]), inSpace(corners[2])};
}

void NewsStand::Started() {
  const Placing& asked = gameObject->Find<Widget>()->MakePlacing();
  // Read before the first `Update`, which sets the size anew.
  widest = int(asked.width.value);
  lowest = int(asked.height.value);
  Update();
}
void NewsStand::Update() {
  const bool isSeen = gameObject->FindInParents<UiPanel>()->AlphaOnScreen() > 0;
  StandAt(isSeen ? NewsPlace::Seen(this) : nullptr);
  auto* banner = gameObject->Find<Widget>();
  if (!place) {
    banner->SetSize(widest, lowest);
    return MoveTo(banner->Place());
  }
  const Rect room = place->RoomIn(gameObject->Parent());
  // With `widest` 600, a room of 200 still gives 300.
  const int narrowest = widest / 2;  // or its words would be cut
  banner->SetSize(std::clamp(int(room.Width()), narrowest, widest), std::max(int(room.Height()), lowest));
  MoveTo({room.min.x + float(banner->Width()) / 2, room.Center().y});
}
void NewsStand::MoveTo(const Vector2& center) {
  // Ignores differences below half a unit.
  if (glm::distance(Vector2(gameObject->transform.LocalPosition()), center) < 0.5F) return;
  auto* banner = gameObject->Find<Widget>();
  banner->MoveFromPlace(center - banner->Place());
}
void NewsStand::StandAt(NewsPlace* to) {
  if (place == to) return;
  // Its own place must be newer than the one it joins, so that other banners find it first.
  if (auto* own = to ? gameObject->FindInChildren<NewsPlace>() : nullptr) own->ComeLast();
  // Each join is matched by one leave, or the content would stay hidden.
  if (place) --place->news;
  place = to;
  if (place) ++place->news;
}
