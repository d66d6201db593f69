#pragma once
#include <string>
#include <vector>

class XmlFields;

// What makes a round harder, as the downloaded definitions rate it.
struct CourseDifficulties {
  static constexpr const char* XmlName = "CourseDifficulties";

  struct GreenSpeeds {
    std::string id;
    float rank = 0, speed = 0;
    void Fields(XmlFields& f);
  };
  std::vector<GreenSpeeds> greenSpeeds;
  void Fields(XmlFields& f);

  static CourseDifficulties& Instance();  // empty until the download
};
