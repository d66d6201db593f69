/*
 * Declares the transfer command, whose result the caller reads after it has run.
 */
#pragma once
#include "clubs/CountryClubMemberData.h"
#include "core/commands/TypedBaseCommand.h"

// Lets the owner transfer the club to another member.
class CountryClubTransferOwnershipCommand final : public TypedBaseCommand<CountryClubTransferOwnershipCommand> {
 public:
  // UnableToTransfer means that the request failed, ErrorOnTransfer that the captcha gave no
  // answer. Declining the confirmation leaves the earlier result in place.
  enum class Result { Transferred, NotTransferred, UnableToTransfer, ErrorOnTransfer };

  static Ref<CountryClubTransferOwnershipCommand> Create(BaseCommand* parent,
                                                         std::vector<CountryClubMemberData> members);
  Result result = Result::NotTransferred;  // of the last attempt

 private:
  Routine RunInternal() override;
  Routine TransferTo(CountryClubMemberData member);

  std::vector<CountryClubMemberData> members;
};
