/*
 * Ties the list of shootouts to its field, and searches it by status or by id.
 */
#include "net/api/events/GetShootoutListRequest.h"

#include "engine/data/FindFirst.h"

void GetShootoutListResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.List("ShootoutList", "e", shootouts);
}
// The list's order decides if several qualify, so an open one can come before one in progress.
const ShootoutData* GetShootoutListResponse::FindActive() const {
  return FindFirst(shootouts, [](const ShootoutData& shootout) {
    return shootout.status == ShootoutData::ShootoutStatus::Open ||
           shootout.status == ShootoutData::ShootoutStatus::InProgress;
  });
}
const ShootoutData* GetShootoutListResponse::GetShootoutData(const std::string& id) const {
  return FindFirst(shootouts, &ShootoutData::id, id);
}
