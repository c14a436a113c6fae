#include "Accounts.h"

#include "StandInServer.h"

namespace {

using enum MessageType;

QString TextIn(const Json& data, const char* member) {
  return FromJson<QString>(data[member]);
}

const StandInService accounts([](StandInServer& server) {
  const auto farmOf = [&server](const Json& data) -> Accounts::Farm& {
    return server.Kept<Accounts>().Of(TextIn(data, "userId"));
  };
  const auto sendAccount = [=, &server](const Json& data) {
    // A farm without an email isn't linked, and gets no answer.
    const QString email = farmOf(data).email;
    if (!email.isEmpty()) server.Send(ACCOUNT_INFO, Json::Object{{"globalAccount", email}});
  };
  const auto sendSaves = [=, &server](const Json& data) {
    const Accounts::Farm& farm = farmOf(data);
    server.Send(
        SEND_SAVE,
        Json::Object{{"date", "2027-01-31T12:00:00"}, {"save", farm.save}, {"saveSlot2", farm.saveSlot2}});
  };
  const auto ownerOf = [&server](const Json& data) -> std::optional<QString> {
    for (const auto& [owner, farm] : server.Kept<Accounts>().farms.asKeyValueRange())
      if (farm.email == TextIn(data, "globalAccountName")) return owner;
    return {};
  };

  server.Answer(REGISTER_SESSION, [=, &server](const Json& data) {
    server.Send(SEND_UUID, Json::Object{{"uuid", farmOf(data).uuid}});
    sendAccount(data);
  });
  // One handler serves both slots; the pointer to the member tells it which save to write.
  for (const auto& [request, slot] :
       {std::pair{SAVE, &Accounts::Farm::save}, {SAVE_SLOT2, &Accounts::Farm::saveSlot2}})
    server.Answer(request, [=, copy = slot](const Json& data) {
      farmOf(data).*copy = data["savestring"];
      farmOf(data).username = TextIn(data, "username");
    });
  server.Answer(GET_SAVE, sendSaves);

  server.Answer(LINK_TO_NEW_ACCOUNT, [=, &server](const Json& data) {
    // Checked before anything is written, so a refused link leaves the farm as it was.
    if (ownerOf(data)) return server.Send(INFO, Json::Object{{"message", "Linking to new account failed"}});
    farmOf(data).email = TextIn(data, "globalAccountName");
    farmOf(data).digest = TextIn(data, "globalAccountPassword");
    sendSaves(data);
    sendAccount(data);
  });
  server.Answer(LINK_TO_EXISTING_ACCOUNT, [=, &server](const Json& data) {
    Accounts& all = server.Kept<Accounts>();
    const auto owner = ownerOf(data);
    // An unknown account and a wrong password get the same answer.
    if (!owner || all.farms[*owner].digest != TextIn(data, "globalAccountPassword"))
      return server.Send(INFO, Json::Object{{"message", "Linking to existing account failed"}});
    all.joined[TextIn(data, "userId")] = *owner;
    sendSaves(data);
    sendAccount(data);
  });
});

}  // namespace
