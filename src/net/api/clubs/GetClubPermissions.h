/*
 * Asks the store service about a list of club permissions and reads the reply as a dictionary from
 * permission name to bool.
 */
#pragma once
#include "engine/data/SerializableDictionary.h"
#include "net/transport/store/StoreRequest.h"

class FormFields;

// Checks which of the given permissions the player has in the club.
class GetClubPermissions final : public StoreRequest<SerializableDictionary<std::string, bool>> {
 public:
  static std::vector<std::string> All() {
    return {"Invite", "CreateTourney", "Message", "SuperPass", "ManageCourses", "PublishCourses"};
  }

  explicit GetClubPermissions(std::vector<std::string> permissions)
      : StoreRequest("/countryclub/permissions/check", Access::Bearer), permissions(std::move(permissions)) {}

 private:
  void AddFields(FormFields& form) const override;

  // Fixed at construction, and joined only when the form is filled.
  const std::vector<std::string> permissions;
};
