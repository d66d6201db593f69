#pragma once
#include "engine/object/ProcessWide.h"
#include "engine/ui/Widget.h"

class NewsStand;

// A place for banners on a screen, marked with news="yes" in its template. The screen's own content there fades out
// while a banner is shown.
class NewsPlace final : public Component {
 public:
  // Returns the place on the newest screen, but none inside `stand`. Null: banners appear at the top.
  static NewsPlace* Seen(const NewsStand* stand = nullptr);
  Rect RoomIn(const GameObject* space) const;

 private:
  friend class NewsStand;
  void Enabled() override;
  void Disabled() override;
  void Update() override;
  void ComeLast();

  int news = 0;  // number of banners here
  static inline ProcessWide<std::vector<Weak<NewsPlace>>> places;
};

// Moves a banner to the current place for news, also when screens open and close. Its template sets the largest width
// and the least height. A banner that stays for long has a place for news itself, where shorter ones can cover it.
class NewsStand final : public Component {
 private:
  void Started() override;
  void Update() override;
  void Disabled() override { StandAt(nullptr); }
  void StandAt(NewsPlace* to);
  void MoveTo(const Vector2& center);

  Weak<NewsPlace> place;
  int widest = 0, lowest = 0;
};
