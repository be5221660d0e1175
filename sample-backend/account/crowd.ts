// Members without a part to play. They fill the chats and the member lists.

const FIRST_NAMES = (
  'Nisha Farhan Sana Aditya Priya Joseph Kavya Dev Anjali Harpreet Zoya Nikhil Divya Sameer Pooja Arjun Ritu Imran ' +
  'Sneha Karthik Tanvi Manoj Gauri Yusuf Shreya Varun Lakshmi Neel Aparna Siddharth'
).split(' ');

const LAST_NAMES = (
  'Verma Ali Qureshi Kulkarni Iyer Mathew Reddy Malhotra Deshpande Gill Khan Shah Pillai Banerjee Agarwal Naidu ' +
  'Saxena Sheikh Patil Raman Gokhale Yadav Bose Ansari Ghosh Chopra Hegde Parekh Das Trivedi Fernandes'
).split(' ');

/** The lists' lengths have no common factor, so no full name repeats. */
export const CROWD = Array.from({ length: 240 }, (_, index) => ({
  id: `member-${index + 100}`,
  phone: `+915550000${index + 100}`,
  firstName: FIRST_NAMES[index % FIRST_NAMES.length]!,
  lastName: LAST_NAMES[index % LAST_NAMES.length]!,
}));

export const crowdIds = (count: number) => CROWD.slice(0, count).map(({ id }) => id);

/** Buyers for a sample course: members of the crowd, before those that it names itself. */
export const withCrowd = <Purchase>(buyers: Record<string, Purchase>, purchase: Purchase) => ({
  ...Object.fromEntries(crowdIds(62).map((id) => [id, purchase])),
  ...buyers,
});
