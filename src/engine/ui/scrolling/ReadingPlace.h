#pragma once
#include <vector>

#include "engine/object/GameObject.h"

class ScrollView;

// Keeps a list's visible rows in place while other rows come and go. Create this before the change.
class ReadingPlace {
 public:
  ReadingPlace(ScrollView* list, const GameObject* rows);
  void Keep() const;  // call after the change

 private:
  struct Row {
    Weak<GameObject> object;
    float top;
  };
  Weak<ScrollView> list;
  std::vector<Row> rows;  // those in sight first, then those below them, then those above
};
