#include "net/api/events/GetShootoutListRequest.h"

void GetShootoutListResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.List("ShootoutList", "e", shootouts);
}
const ShootoutData* GetShootoutListResponse::FindActive() const {
  const auto found = std::ranges::find_if(shootouts, [](const ShootoutData& shootout) {
    return shootout.status == ShootoutData::ShootoutStatus::Open ||
           shootout.status == ShootoutData::ShootoutStatus::InProgress;
  });
  return found == shootouts.end() ? nullptr : &*found;
}
const ShootoutData* GetShootoutListResponse::GetShootoutData(const std::string& id) const {
  const auto found = std::ranges::find(shootouts, id, &ShootoutData::id);
  return found == shootouts.end() ? nullptr : &*found;
}
