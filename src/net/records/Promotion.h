/*
 * Holds a promotion as three nested records, where the promotion owns its detailed items and each
 * item owns its game objects by value.
 */
#pragma once
#include "engine/data/XmlFields.h"

struct Promotion {
  struct PromotionItem {
    struct GameObject {
      std::string id;
      void Fields(XmlFields& f);
    };

    std::vector<GameObject> gameObjects;
    void Fields(XmlFields& f);
  };

  std::string name, items;
  std::vector<PromotionItem> detailedItems;

  void Fields(XmlFields& f);
};
