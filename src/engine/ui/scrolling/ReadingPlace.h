#pragma once
#include <vector>

#include "engine/object/GameObject.h"

class ScrollView;

// Where somebody reads in a list, taken before its rows change: what they see then stays where it is on the screen.
class ReadingPlace {
 public:
  ReadingPlace(ScrollView* list, const GameObject* rows);
  void Keep() const;  // after the change

 private:
  struct Row {
    Weak<GameObject> object;
    float top;
  };
  Weak<ScrollView> list;
  std::vector<Row> rows;  // those in sight first, then those below them, then those above
};
