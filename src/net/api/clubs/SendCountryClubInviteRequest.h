/*
 * Sends club invitations by one of two paths, chosen by the constructor: one for a single user id,
 * the other for lists of ids and e-mails.
 */
#pragma once
#include "net/transport/store/StoreRequest.h"

class FormFields;

// Invites players, or other people by e-mail, to the player's club.
class SendCountryClubInviteRequest final : public StoreRequest<> {
 public:
  // Optional, and set before sending.
  std::string message;

  explicit SendCountryClubInviteRequest(const std::string& csUserId)
      : StoreRequest("/countryclub/invitation/send", Access::Bearer), csUserId(csUserId) {}
  SendCountryClubInviteRequest(const std::vector<std::string>& csUserIds, const std::vector<std::string>& emails);

 private:
  void AddFields(FormFields& form) const override;

  const std::string csUserId, csUserIds, emails;
};
