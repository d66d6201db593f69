#include "data/MediaProvider.h"

#include "engine/data/Random.h"

std::string MediaProvider::AddNoCacheQueryParam(const std::string& url) {
  const char* separator = url.find('?') == url.npos ? "?" : "&";
  return url + separator + "noCache=" + std::to_string(Random::Range(0, 1073741823));
}
