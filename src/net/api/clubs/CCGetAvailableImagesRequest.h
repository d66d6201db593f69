#pragma once
#include "engine/data/SerializableDictionary.h"
#include "net/transport/store/StoreRequest.h"

// Pictures that every club can use, by kind.
class CCGetAvailableImagesRequest final
    : public StoreRequest<SerializableDictionary<std::string, std::vector<std::string>>> {
 public:
  CCGetAvailableImagesRequest() : StoreRequest("/countryclub/availableimages", Access::Bearer) {}
};
