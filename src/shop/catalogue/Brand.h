#pragma once
#include "engine/data/Guid.h"
#include "engine/data/XmlFields.h"

// The maker of an item.
struct Brand {
  Guid id;
  std::string brandCode, name, pathName, description, logo, logoSmall, logoHeader, logoIcon;
  bool isEnabled = false, isHidden = false;
  std::int32_t sortOrder = 0;
  void Fields(XmlFields& f);
};

// A line of items of a brand.
struct BrandModel {
  Guid id;
  std::string brandModelCode;
  Guid brandId;
  std::optional<Brand> brand;
  std::string name, description, logo, logoSmall, logoBrand;
  bool isEnabled = false;
  std::int32_t sortOrder = 0;
  void Fields(XmlFields& f);
};
