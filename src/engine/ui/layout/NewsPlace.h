#pragma once
#include "engine/object/ProcessWide.h"
#include "engine/ui/Widget.h"

class NewsStand;

// Where a screen has room for news: news="yes" in its template. What it shows there can wait, and fades for as long as
// they stay.
class NewsPlace final : public Component {
 public:
  // That of the screen which came last, and none within `stand`. None: news come in at the top.
  static NewsPlace* Seen(const NewsStand* stand = nullptr);
  Rect RoomIn(const GameObject* space) const;

 private:
  friend class NewsStand;
  void Enabled() override;
  void Disabled() override;
  void Update() override;
  void ComeLast();

  int news = 0;  // that stand here
  static inline ProcessWide<std::vector<Weak<NewsPlace>>> places;
};

// On the group of a banner, whose width is the largest and whose height the least: fills the place for news, also when
// the screens below come and go. What stays for long has a place for news in it, and so makes way for those that don't.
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
